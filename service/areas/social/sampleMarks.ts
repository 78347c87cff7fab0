import { contentTypes } from '../../records'
import { getPaidPrices, LIVE_LESSON_OWNER_TYPE } from '../../shared/courses'
import { getContents, getSampleAuthorIds, TEST_MEMBER_ID } from '../../shared/lookup'
import { setMark } from '../../shared/marks'
import { formatHoursAgo } from '../../shared/time'
import type { State } from '../../state'

const MAX_LIKES = 6
const LIKE_PERIOD_DAYS = 30

/**
 * Types of content that members can collect (bookmark). Recipes are missing: a recipe counts as collected if it's in
 * one of the member's recipe lists.
 */
const collectableTypes: number[] = [
  contentTypes.collection,
  contentTypes.course,
  contentTypes.question,
  contentTypes.answer,
  contentTypes.article,
]

/** Creates the favorites of every member: some content of each type, and all recipes in the member's recipe lists. */
function addSampleFavorites(state: State) {
  const members = [TEST_MEMBER_ID, ...getSampleAuthorIds(state)].flatMap((id) => state.members.get(id) ?? [])
  const contents = [...state.contents.values()].filter(
    (content) =>
      collectableTypes.includes(content.type) &&
      !('ownerType' in content && content.ownerType === LIVE_LESSON_OWNER_TYPE),
  )
  for (const { contentId, type } of contents) {
    members.forEach((member, m) => {
      // Choose by id, so that adding sample content doesn't change which content is collected. Without `type`,
      // questions and their answers would always be collected together.
      if ((contentId + type + m) % 5 === 2) setMark({ state, member }, 'collect', contentId, true)
    })
  }
  for (const { clientId, entries, createTime } of getContents({ state }, contentTypes.menu)) {
    const member = state.members.get(clientId)
    for (const id of entries) if (member) setMark({ state, member }, 'collect', id, true, createTime)
  }
}

/**
 * Enrolls half of the sample members in each live lesson and series. The lessons of a series cost them
 * nothing, because they have paid for the series.
 */
function addSampleEnrollments(state: State) {
  const lessons = getContents({ state }, contentTypes.course).filter(
    ({ ownerType, buyNum }) => ownerType === LIVE_LESSON_OWNER_TYPE && buyNum,
  )
  for (const { courseId, clientId, price } of lessons) {
    const bought = lessons.find(({ seriesCourseIds }) => seriesCourseIds?.includes(courseId))?.courseId ?? courseId
    const time = formatHoursAgo(1 + 11 * (bought % 40))
    for (const id of getSampleAuthorIds(state)) {
      const member = state.members.get(id)
      if (!member || id % 2 === 0 || id === clientId) continue
      setMark({ state, member }, 'enrol', courseId, true, time)
      if (bought === courseId) getPaidPrices({ state, member }).set(courseId, price)
    }
  }
}

/** Creates likes and rewards for what the test member has written, so that their messages aren't empty. */
function addReactionsToTestMember(state: State) {
  const likers = getSampleAuthorIds(state).flatMap((id) => state.members.get(id) ?? [])
  for (const { contentId, clientId } of getContents({ state }, contentTypes.answer)) {
    if (clientId !== TEST_MEMBER_ID) continue
    likers.forEach((member, i) => {
      setMark({ state, member }, 'like', contentId, true, formatHoursAgo(1 + i * 1.3))
      if (i % 3 === 1) setMark({ state, member }, 'reward', contentId, true, formatHoursAgo(0.9 + i * 1.3))
    })
  }
}

/** Creates sample follows, likes, rewards, favorites and enrollments, so that lists of followers etc. aren't empty. */
export function addSampleMarks(state: State) {
  const bakers = getSampleAuthorIds(state)
  const follow = (clientId: number, followed: number, hours: number) => {
    const member = state.members.get(clientId)
    if (member && clientId !== followed) setMark({ state, member }, 'follow', followed, true, formatHoursAgo(hours))
  }
  bakers.forEach((baker, i) => {
    for (const step of [1, 2, 5]) follow(baker, bakers[(i + step) % bakers.length], i * 31 + step)
    if (i % 2) follow(baker, TEST_MEMBER_ID, i * 9)
    if (i % 4 === 3) follow(TEST_MEMBER_ID, baker, i * 17)
  })

  const hours = Array.from({ length: LIKE_PERIOD_DAYS * 24 }, (_, hour) => formatHoursAgo(hour + 0.4))
  ;[...state.contents.values()].forEach(({ contentId, createTime, rewardNum }, c) => {
    for (let i = 0; i < c % MAX_LIKES; i++) {
      const member = state.members.get(bakers[(c + i * 5) % bakers.length])
      if (!member) continue
      const [, time] = [createTime, hours[(c * 7 + i * 31) % hours.length]].sort()
      setMark({ state, member }, 'like', contentId, true, time)
      if (rewardNum && i === 2) setMark({ state, member }, 'reward', contentId, true, time)
    }
  })
  addReactionsToTestMember(state)
  addSampleFavorites(state)
  addSampleEnrollments(state)
}
