import type { cookies as phone } from './cookies'

/** A page has no access to its session's cookie; the service replaces it with every login. */
export const cookies: typeof phone = { clear() {} }
