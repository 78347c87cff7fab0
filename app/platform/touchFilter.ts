import type { ViewProps } from 'react-native'

/**
 * Maximum delay of a touch event, in ms. If an event seems older, its timestamp isn't from the clock of
 * `performance.now()`, and can't be used.
 */
const MAX_TOUCH_DELAY_MS = 10_000

/**
 * Returns props for the app's root view that let it ignore touches. `isIgnored` is called at the start of each touch
 * with the time when it began, on the clock of `performance.now()`; a busy phone may report it late. If it returns
 * true, the touch has no effect.
 */
export const getTouchFilterProps = (isIgnored: (time: number) => boolean): ViewProps => ({
  onStartShouldSetResponderCapture({ nativeEvent }) {
    const now = performance.now()
    const age = now - nativeEvent.timestamp
    return isIgnored(age >= 0 && age < MAX_TOUCH_DELAY_MS ? nativeEvent.timestamp : now)
  },
})
