import { delay } from '@/core/util/delay'
import { useOneAtATime } from '@/core/util/oneAtATime'

/** The other app takes a moment to open. Until then the user could tap the button again. */
const MIN_LOCK_TIME_MS = 2000

/**
 * Returns `[logIn, isLoggingIn]`: a function that runs one login at a time, and whether a login is running. Further
 * calls are ignored until the promise of the first login settles, and for at least two seconds. Logins through another
 * app return no promise: some apps never respond, which would lock the buttons for good. A spinner covers the screen
 * meanwhile.
 */
export const useLoginLock = () =>
  useOneAtATime((logIn: () => unknown) => Promise.all([logIn(), delay(MIN_LOCK_TIME_MS)]))
