/**
 * Values of `code` in server responses that the app handles specially. Any other value means that the server has
 * rejected the request, and `msg` says why.
 */
export const ApiErrorCode = {
  SUCCESS: 0,
  REFUSED: 1,
  LOGIN_REQUIRED: 10001,
  APPEAL_REQUIRED: 10002,
  /** Not from the server: the response was an HTTP error, or wasn't JSON. */
  REQUEST_FAILED: 20001,
  /** Not from the server: the user who sent the request has logged out since, so the failure isn't shown to anybody. */
  SENDER_LOGGED_OUT: 20002,
} as const

/** The codes of failed requests that the app knows. The server may also send others, which simply mean “rejected”. */
export type FailureCode = Exclude<(typeof ApiErrorCode)[keyof typeof ApiErrorCode], typeof ApiErrorCode.SUCCESS>
