import { ApiErrorCode } from './apiErrorCode'

/** A refusal whose message is meant for the user. */
export class BusinessError extends Error {
  constructor(
    message?: string,
    readonly code: number = ApiErrorCode.REFUSED,
    override readonly name = 'BUSINESS',
    readonly extra?: unknown,
  ) {
    super(message)
  }
}
