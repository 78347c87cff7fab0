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
  /** Not from the server: the user who sent the request has logged out since, so no error message is shown. */
  SENDER_LOGGED_OUT: 20002,
} as const

/** Only the error codes that the app handles specially: the server also sends others. */
export type FailureCode = Exclude<(typeof ApiErrorCode)[keyof typeof ApiErrorCode], typeof ApiErrorCode.SUCCESS>
