import { type ApiCall, RequestError } from '../apiCall'
import type { Content, Member } from '../records'
import type { State } from '../state'
import { formatHoursAgo } from './time'

/**
 * A mark records that a member has liked some content, follows another member, is enrolled in a course, and so on.
 * Marks that only one area uses start with the area's name, e.g. "activity/vote".
 */
export type MarkType = 'like' | 'reward' | 'collect' | 'follow' | 'enrol' | `${string}/${string}`

/** The member who sets a mark. You can also pass an `ApiCall`, to set the mark for the member who sent the request. */
interface MarkOwner {
  state: State
  member: Member
}

const getMarkKey = (mark: MarkType, clientId: number, id: number) => `${mark} ${clientId} ${id}`

/**
 * Returns 1 if the current user has set this mark, e.g. likes the content or follows the member with this id. Otherwise
 * returns 0.
 */
export const hasMark = ({ state, visitor }: Pick<ApiCall, 'state' | 'visitor'>, mark: MarkType, id: number) =>
  visitor && state.marks.has(getMarkKey(mark, visitor.clientId, id)) ? 1 : 0

export function setMark(
  { state, member }: MarkOwner,
  mark: MarkType,
  id: number,
  isOn: boolean,
  time = formatHoursAgo(0),
) {
  if (isOn) state.marks.set(getMarkKey(mark, member.clientId, id), time)
  else state.marks.delete(getMarkKey(mark, member.clientId, id))
}

export function toggleMark(call: ApiCall, mark: MarkType, id: number) {
  setMark(call, mark, id, !hasMark(call, mark, id))
  return hasMark(call, mark, id)
}

export function toggleReaction(call: ApiCall, mark: 'like' | 'collect', content: Content) {
  content[`${mark}Num`] += toggleMark(call, mark, content.contentId) ? 1 : -1
}

/** A reward is a virtual tip for the author of the content. */
export function addReward(call: ApiCall, content: Content) {
  if (content.clientId === call.member.clientId) throw new RequestError('不能打赏自己哦')
  if (hasMark(call, 'reward', content.contentId)) throw new RequestError('你已经打赏过了')
  setMark(call, 'reward', content.contentId, true)
  content.rewardNum++
}

/** Returns the members who have set this mark, e.g. those who like the content or follow the member with this id. */
export const getMembersWithMark = ({ state }: { state: State }, mark: MarkType, id: number) =>
  [...state.members.values()].filter(({ clientId }) => state.marks.has(getMarkKey(mark, clientId, id)))

/** Returns the ids of all content, courses or members on which the member has set this mark, most recent first. */
export function getMarkedIds({ state }: { state: State }, mark: MarkType, clientId: number) {
  const start = getMarkKey(mark, clientId, 0).slice(0, -1)
  const names = [...state.marks.keys()].filter((name) => name.startsWith(start))
  return names.map((name) => Number(name.slice(start.length))).reverse()
}

/**
 * Returns all marks whose type starts with `beginning`, e.g. with "question/invite/". `clientId` is the id of the
 * member who has set the mark, and `id` that of the marked content, course or member.
 */
export const findMarks = ({ state }: { state: State }, beginning: MarkType) =>
  [...state.marks].flatMap(([name, createTime]) => {
    const [mark, clientId, id] = name.split(' ')
    return mark.startsWith(beginning) ? { mark, clientId: Number(clientId), id: Number(id), createTime } : []
  })
