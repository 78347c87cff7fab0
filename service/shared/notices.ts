import type { Call, Notice } from '../call'
import { memberState } from '../ownState'

const box = memberState((): { waiting?: Notice } => ({}))

/** Tells the visitor of something that has been earned, when the app next asks for tasks. */
export function notify(call: Call, text: string) {
  box(call).waiting = { remindType: 1, text }
}

/** The notice that waits for the visitor, once. */
export function takeNotice(call: Call) {
  if (!call.visitor) return undefined
  const { waiting } = box(call)
  box(call).waiting = undefined
  return waiting
}
