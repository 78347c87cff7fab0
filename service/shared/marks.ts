import { type Call, Refusal } from '../call'
import type { Content, Member } from '../records'
import type { State } from '../state'
import { hoursAgo } from './time'

/** What a member does to content or to another member. Marks of a single area carry its name: "activity/vote". */
export type Mark = 'like' | 'reward' | 'collect' | 'follow' | 'enrol' | `${string}/${string}`

/** Who sets a mark: a `Call` of somebody who is logged in, or any member. */
interface Doer {
  state: State
  member: Member
}

const nameOf = (mark: Mark, clientId: number, id: number) => `${mark} ${clientId} ${id}`

/** 1 when the visitor has done this to the content, or follows this member; else 0. */
export const has = ({ state, visitor }: Pick<Call, 'state' | 'visitor'>, mark: Mark, id: number) =>
  visitor && state.marks.has(nameOf(mark, visitor.clientId, id)) ? 1 : 0

export function setMark({ state, member }: Doer, mark: Mark, id: number, isOn: boolean, time = hoursAgo(0)) {
  if (isOn) state.marks.set(nameOf(mark, member.clientId, id), time)
  else state.marks.delete(nameOf(mark, member.clientId, id))
}

/** Sets the visitor's mark or takes it back. Gives 1 when it is set now. */
export function flip(call: Call, mark: Mark, id: number) {
  setMark(call, mark, id, !has(call, mark, id))
  return has(call, mark, id)
}

/** Likes or collects the content, or takes it back. */
export function toggle(call: Call, mark: 'like' | 'collect', content: Content) {
  content[`${mark}Num`] += flip(call, mark, content.contentId) ? 1 : -1
}

/** A reward can't be taken back. */
export function reward(call: Call, content: Content) {
  if (content.clientId === call.member.clientId) throw new Refusal('不能打赏自己哦')
  if (has(call, 'reward', content.contentId)) throw new Refusal('你已经打赏过了')
  setMark(call, 'reward', content.contentId, true)
  content.rewardNum++
}

/** The members who have done this to the content, or who follow this member. */
export const whoDid = ({ state }: { state: State }, mark: Mark, id: number) =>
  [...state.members.values()].filter(({ clientId }) => state.marks.has(nameOf(mark, clientId, id)))

/** The ids of everything to which a member has done this, the latest first. */
export function markedBy({ state }: { state: State }, mark: Mark, clientId: number) {
  const start = nameOf(mark, clientId, 0).slice(0, -1)
  const names = [...state.marks.keys()].filter((name) => name.startsWith(start))
  return names.map((name) => Number(name.slice(start.length))).reverse()
}

/** All marks whose name begins so: who has set them on what, and when. */
export const allMarks = ({ state }: { state: State }, beginning: Mark) =>
  [...state.marks].flatMap(([name, createTime]) => {
    const [mark, clientId, id] = name.split(' ')
    return mark.startsWith(beginning) ? { mark, clientId: Number(clientId), id: Number(id), createTime } : []
  })
