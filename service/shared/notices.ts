import type { ApiCall, Notice } from '../apiCall'
import { createMemberStateGetter } from '../stateGetters'

const getPendingNotice = createMemberStateGetter((): { waiting?: Notice } => ({}))

/** Sets a message for the user, e.g. about earned points. The app shows the message when it loads the daily tasks. */
export function setNotice(call: ApiCall, text: string) {
  getPendingNotice(call).waiting = { remindType: 1, text }
}

export function takeNotice(call: ApiCall) {
  if (!call.visitor) return undefined
  const { waiting } = getPendingNotice(call)
  getPendingNotice(call).waiting = undefined
  return waiting
}
