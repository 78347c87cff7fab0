/** The codes of the service's answers that mean something to the app; every other one is a plain refusal. */
export const ApiErrorCode = {
  SUCCESS: 0,
  REFUSED: 1,
  LOGIN_REQUIRED: 10001,
  APPEAL_REQUIRED: 10002,
  /** Ours: the answer was an HTTP error, or no JSON. */
  REQUEST_FAILED: 20001,
  /** Ours: whoever asked has logged out since. A failure that tells nobody anything. */
  SENDER_GONE: 20002,
} as const

/** The service has more codes than these; they all mean a plain refusal. */
export type FailureCode = Exclude<(typeof ApiErrorCode)[keyof typeof ApiErrorCode], typeof ApiErrorCode.SUCCESS>
