import { delay } from '@/core/util/delay'
import { useOneAtATime } from '@/core/util/oneAtATime'

/**
 * Minimum time for which the login buttons stay disabled after a tap. WeChat and QQ take a moment to open, and the user
 * could tap again.
 */
const MIN_BUTTON_LOCK_MS = 2000

/**
 * Returns `[logIn, isLoggingIn]`: a function that runs a login, and whether a login is running. Further calls are
 * ignored until the promise of the first login settles, and for at least two seconds. The minimum is for logins with
 * WeChat and QQ, which return no promise, since these apps don't always respond.
 */
export const useLoginLock = () =>
  useOneAtATime((logIn: () => unknown) => Promise.all([logIn(), delay(MIN_BUTTON_LOCK_MS)]))
