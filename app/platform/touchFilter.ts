import type { ViewProps } from 'react-native'

/** A touch that seems older than this was timed by another clock. */
const LONGEST_DELAY = 10_000

/**
 * The props of the view around everything. Each touch is offered first, with the time at which it began by the clock of
 * `performance.now()`: a busy phone hands it on much later. One for which `isIgnored` gives true does nothing.
 */
export const touchFilter = (isIgnored: (time: number) => boolean): ViewProps => ({
  onStartShouldSetResponderCapture({ nativeEvent }) {
    const now = performance.now()
    const age = now - nativeEvent.timestamp
    return isIgnored(age >= 0 && age < LONGEST_DELAY ? nativeEvent.timestamp : now)
  },
})
