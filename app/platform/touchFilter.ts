import type { ViewProps } from 'react-native'

/**
 * Maximum delay of a touch event, in ms. If an event seems older, its timestamp comes from another clock than
 * `performance.now()`, and can't be used.
 */
const MAX_TOUCH_DELAY_MS = 10_000

/**
 * Returns props for the app's root view that make the app ignore a touch if `isIgnored` returns true. `isIgnored` gets
 * the time when the touch began, as `performance.now()`. On a busy phone, that may be a while ago.
 */
export const getTouchFilterProps = (isIgnored: (time: number) => boolean): ViewProps => ({
  onStartShouldSetResponderCapture({ nativeEvent }) {
    const now = performance.now()
    const age = now - nativeEvent.timestamp
    return isIgnored(age >= 0 && age < MAX_TOUCH_DELAY_MS ? nativeEvent.timestamp : now)
  },
})
