import type { cookies as phone } from './cookies'

/** Scripts can't delete the session cookie, which is HttpOnly. The server replaces it at every login. */
export const cookies: typeof phone = { clear() {} }
