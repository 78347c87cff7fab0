import { randomUUID } from 'node:crypto'
import type { Call } from '../call'
import { ownState } from '../ownState'
import type { Course } from '../records'
import { has, setMark, whoDid } from './marks'

const invitations = ownState(() => new Map<string, number>())

/** Gives what is added to a lesson's link to make an assistant of who opens it. */
export function invite(call: Call, { courseId }: Course) {
  const token = randomUUID()
  invitations(call).set(token, courseId)
  return token
}

/** Somebody who is logged in has opened a link of the app. */
export function acceptInvitation(call: Call) {
  const courseId = invitations(call).get(call.text('inviteToken'))
  if (courseId && call.visitor) setMark(call, 'room/assist', courseId, true)
}

/** The lesson's teacher, and whoever has come to assist. */
export const isStaff = (call: Call, { courseId, clientId }: Course) =>
  call.visitor?.clientId === clientId || !!has(call, 'room/assist', courseId)

export const assistantsOf = (call: Call, { courseId, clientId }: Course) =>
  whoDid(call, 'room/assist', courseId).filter((member) => member.clientId !== clientId)
