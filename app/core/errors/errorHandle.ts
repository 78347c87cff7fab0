import { message } from '@/core/util/message'
import { analyseModule } from './analyseModule'
import { ApiErrorCode } from './apiErrorCode'

interface HandledError extends Error {
  code?: number
  _hasHandled?: boolean
}

/**
 * Handles errors that no caller has caught. A `BusinessError` with the code `REFUSED` shows its message to the user,
 * with other codes it's ignored. All other errors are reported to analytics and logged. Handles the same error only
 * once.
 */
export function errorHandle(error: unknown, kind = '') {
  if (!(error instanceof Error)) return
  const seen: HandledError = error
  if (seen._hasHandled) return
  seen._hasHandled = true

  const { name, code } = seen
  if (name === 'BUSINESS') {
    if (code === ApiErrorCode.REFUSED) message(error.message)
    return
  }
  console.error(error)
  if (kind === 'error' || kind === 'rejection') {
    analyseModule.reportException(kind, String(error))
  } else {
    analyseModule.reportException(name, error.message)
  }
}
