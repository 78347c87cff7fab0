import { type Call, Refusal } from './call'
import type { Content, Member } from './records'

export type Mark = 'like' | 'reward' | 'collect' | 'follow'

const nameOf = (mark: Mark, clientId: number, id: number) => `${mark} ${clientId} ${id}`

/** 1 when the visitor has done this to the content, or follows this member; else 0. */
export const has = ({ state, visitor }: Call, mark: Mark, id: number) =>
  visitor && state.marks.has(nameOf(mark, visitor.clientId, id)) ? 1 : 0

export function setMark({ state, member }: Call, mark: Mark, id: number, isOn: boolean) {
  if (isOn) state.marks.add(nameOf(mark, member.clientId, id))
  else state.marks.delete(nameOf(mark, member.clientId, id))
}

/** Likes or collects the content, or takes it back. */
export function toggle(call: Call, mark: 'like' | 'collect', content: Content) {
  const isOn = !has(call, mark, content.contentId)
  setMark(call, mark, content.contentId, isOn)
  content[`${mark}Num`] += isOn ? 1 : -1
}

/** A reward can't be taken back. */
export function reward(call: Call, content: Content) {
  if (content.clientId === call.member.clientId) throw new Refusal('不能打赏自己哦')
  if (has(call, 'reward', content.contentId)) throw new Refusal('你已经打赏过了')
  setMark(call, 'reward', content.contentId, true)
  content.rewardNum++
}

/** The ids of the members who have done this to the content. */
export const whoDid = ({ state }: Call, mark: Mark, { contentId }: Content) =>
  [...state.members.values()]
    .filter(({ clientId }) => state.marks.has(nameOf(mark, clientId, contentId)))
    .map(({ clientId }: Member) => ({ clientId }))
