import { delay } from '@/core/util/delay'
import { useOneAtATime } from '@/core/util/oneAtATime'

/** WeChat and QQ take a moment to open. Until then, the user could tap the login button again. */
const MIN_LOCK_TIME_MS = 2000

/**
 * Returns `[logIn, isLoggingIn]`: a function that runs one login at a time, and whether a login is running. Ignores
 * further calls until the promise of the first login settles, and for at least two seconds. Logins with WeChat or QQ
 * return no promise, since these apps don't always respond, and the buttons would stay disabled.
 */
export const useLoginLock = () =>
  useOneAtATime((logIn: () => unknown) => Promise.all([logIn(), delay(MIN_LOCK_TIME_MS)]))
