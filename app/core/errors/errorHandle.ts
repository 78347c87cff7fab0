import { message } from '@/core/util/message'
import { analyseModule } from './analyseModule'
import { ApiErrorCode } from './apiErrorCode'

interface SeenError extends Error {
  code?: number
  _hasHandled?: boolean
}

/**
 * Where every failure ends that no caller handled: refusals are shown to the user, faults are reported, and told to the
 * console with their stack. Once each.
 */
export function errorHandle(error: unknown, kind = '') {
  if (!(error instanceof Error)) return
  const seen: SeenError = error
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
