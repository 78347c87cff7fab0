import { kinds } from '../../records'
import { LIVE, payments } from '../../shared/courses'
import { bakersIn, contentsOf, SAMPLE_MEMBER } from '../../shared/lookup'
import { setMark } from '../../shared/marks'
import { hoursAgo } from '../../shared/time'
import type { State } from '../../state'

const MOST_LIKES = 6
const DAYS = 30

/** Recipes are collected by putting them into a list of one's own. */
const collected: number[] = [kinds.collection, kinds.course, kinds.question, kinds.answer, kinds.article]

/** Each member has collected some of every kind, and what is in their recipe lists. */
function addCollects(state: State) {
  const members = [SAMPLE_MEMBER, ...bakersIn(state)].flatMap((id) => state.members.get(id) ?? [])
  const contents = [...state.contents.values()].filter(
    (content) => collected.includes(content.type) && !('ownerType' in content && content.ownerType === LIVE),
  )
  for (const { contentId, type } of contents) {
    members.forEach((member, m) => {
      // New content changes nothing for the others, and a question does not go together with its answer.
      if ((contentId + type + m) % 5 === 2) setMark({ state, member }, 'collect', contentId, true)
    })
  }
  for (const { clientId, entries, createTime } of contentsOf({ state }, kinds.menu)) {
    const member = state.members.get(clientId)
    for (const id of entries) if (member) setMark({ state, member }, 'collect', id, true, createTime)
  }
}

/** Half of the bakers attend each live lesson. Those of a series came with it. */
function addEnrolments(state: State) {
  const lessons = contentsOf({ state }, kinds.course).filter(({ ownerType, buyNum }) => ownerType === LIVE && buyNum)
  for (const { courseId, clientId, price } of lessons) {
    const bought = lessons.find(({ parts }) => parts?.includes(courseId))?.courseId ?? courseId
    const time = hoursAgo(1 + 11 * (bought % 40))
    for (const id of bakersIn(state)) {
      const member = state.members.get(id)
      if (!member || id % 2 === 0 || id === clientId) continue
      setMark({ state, member }, 'enrol', courseId, true, time)
      if (bought === courseId) payments({ state, member }).set(courseId, price)
    }
  }
}

/** Who follows whom, and who likes, rewards and collects what: so pages show faces from the start. */
export function addSampleMarks(state: State) {
  const bakers = bakersIn(state)
  const follow = (clientId: number, followed: number, hours: number) => {
    const member = state.members.get(clientId)
    if (member && clientId !== followed) setMark({ state, member }, 'follow', followed, true, hoursAgo(hours))
  }
  bakers.forEach((baker, i) => {
    for (const step of [1, 2, 5]) follow(baker, bakers[(i + step) % bakers.length], i * 31 + step)
    if (i % 2) follow(baker, SAMPLE_MEMBER, i * 9)
    if (i % 4 === 3) follow(SAMPLE_MEMBER, baker, i * 17)
  })

  const hours = Array.from({ length: DAYS * 24 }, (_, hour) => hoursAgo(hour + 0.4))
  ;[...state.contents.values()].forEach(({ contentId, createTime, rewardNum }, c) => {
    for (let i = 0; i < c % MOST_LIKES; i++) {
      const member = state.members.get(bakers[(c + i * 5) % bakers.length])
      if (!member) continue
      const [, time] = [createTime, hours[(c * 7 + i * 31) % hours.length]].sort()
      setMark({ state, member }, 'like', contentId, true, time)
      if (rewardNum && i === 2) setMark({ state, member }, 'reward', contentId, true, time)
    }
  })
  addCollects(state)
  addEnrolments(state)
}
