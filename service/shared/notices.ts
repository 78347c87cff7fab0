import type { ApiCall, Notice } from '../apiCall'
import { createMemberStateGetter } from '../stateGetters'

const getPendingNotice = createMemberStateGetter((): { waiting?: Notice } => ({}))

/** Sets a message for the user, e.g. about earned points. The app shows it when it next loads the daily tasks. */
export function setNotice(call: ApiCall, text: string) {
  getPendingNotice(call).waiting = { remindType: 1, text }
}

/** Returns the message for the current user, if there is one, and removes it. */
export function takeNotice(call: ApiCall) {
  if (!call.visitor) return undefined
  const { waiting } = getPendingNotice(call)
  getPendingNotice(call).waiting = undefined
  return waiting
}
