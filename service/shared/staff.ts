import { randomUUID } from 'node:crypto'
import type { ApiCall } from '../apiCall'
import type { Course } from '../records'
import { createStateGetter } from '../stateGetters'
import { getMembersWithMark, hasMark, setMark } from './marks'

const getInviteTokens = createStateGetter(() => new Map<string, number>())

/** Creates an invitation: users who open the lesson's link with this `inviteToken` become assistants. */
export function createInviteToken(call: ApiCall, { courseId }: Course) {
  const token = randomUUID()
  getInviteTokens(call).set(token, courseId)
  return token
}

export function acceptAssistantInvitation(call: ApiCall) {
  const courseId = getInviteTokens(call).get(call.text('inviteToken'))
  if (courseId && call.visitor) setMark(call, 'room/assist', courseId, true)
}

/** Whether the current user is the lesson's teacher or one of its assistants. */
export const isStaff = (call: ApiCall, { courseId, clientId }: Course) =>
  call.visitor?.clientId === clientId || !!hasMark(call, 'room/assist', courseId)

export const getAssistants = (call: ApiCall, { courseId, clientId }: Course) =>
  getMembersWithMark(call, 'room/assist', courseId).filter((member) => member.clientId !== clientId)
