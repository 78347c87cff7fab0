import { ApiErrorCode } from './apiErrorCode'

/** An expected error, such as a request that the server has rejected. Its message is meant for the user. */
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
