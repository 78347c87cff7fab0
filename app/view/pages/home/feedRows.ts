import type { List } from 'immutable'
import { ContentType } from '@/core/router/getPageType'
import type { Immutable } from '@/core/util/immutable'
import type { CourseCard } from '@/view/shared/courseTypes'
import type { CourseList } from '@/view/shared/recommendCourseModel'
import type { HomeRecommendCellProps } from './HomeRecommendCell'
import type { FeedItem } from './homeTypes'

export interface FeedCard extends HomeRecommendCellProps {
  key: string | number
}

/** A row with two cards. The last row may have only one. */
export interface FeedCardRow {
  key: string
  cards: FeedCard[]
}

const { RECIPE, COURSE, COLLECTION, COLLECTION_ALT, RECIPE_LIST, RECIPE_LIST_ALT } = ContentType
const COLLECTION_TYPES: number[] = [COLLECTION, COLLECTION_ALT, RECIPE_LIST, RECIPE_LIST_ALT]
/** The `courseOwnerType` of videos for beginners. In the feed they look like articles, not like courses. */
const BEGINNER_GUIDE_OWNER_TYPE = 3

function getCardType(item: Immutable<FeedItem>) {
  // Only the rows of the first tab have a `contentType`. The other tabs contain only recipes.
  const type = item.get('contentType') ?? RECIPE
  if (type === RECIPE) return 'recipe'
  if (type === COURSE && item.get('courseOwnerType') !== BEGINNER_GUIDE_OWNER_TYPE) return 'lesson'
  return COLLECTION_TYPES.includes(type) ? 'collection' : 'article'
}

const toFeedCard = (item: Immutable<FeedItem>): FeedCard => ({
  key: item.get('key'),
  type: getCardType(item),
  link: item.get('link'),
  coverImage: item.get('coverImage'),
  title: item.get('coverTitle'),
  subTitle: item.has('contentType') ? item.get('coverSummary') || item.get('summary') : item.get('introduce'),
  clientName: item.get('clientName'),
  clientImage: item.get('clientImage'),
  collectNum: item.get('collectNum'),
  buyNum: item.get('buyNum'),
  recipeNum: item.get('totalNum'),
})

const toCourseFeedCard = (course: Immutable<CourseCard>): FeedCard => ({
  key: `course_${course.get('key')}`,
  type: 'lesson',
  link: course.get('link'),
  coverImage: course.get('image'),
  title: course.get('title'),
  buyNum: course.get('buyNum'),
})

const CARDS_BEFORE_COURSE = 11

/**
 * For each recommended course, the index of the tab that shows it. Makes sure that no course appears in two tabs.
 * Courses that aren't shown yet have no entry.
 */
const tabIndexByCourse: number[] = []

/**
 * Returns the courses to show in a tab. The tab gets another course whenever enough new cards have been loaded, until
 * all courses are assigned to a tab.
 */
function assignCoursesToTab(tab: number, cardCount: number, courses: CourseList) {
  const assignedCount = tabIndexByCourse.filter((owner) => owner === tab).length
  const neededCount = Math.floor(cardCount / CARDS_BEFORE_COURSE)
  const availableCount = courses.size - tabIndexByCourse.length
  for (let more = Math.min(neededCount - assignedCount, availableCount); more > 0; more--) tabIndexByCourse.push(tab)
  return courses.filter((_, index) => tabIndexByCourse[index] === tab)
}

/** Converts the items of a tab to rows of two cards. In all tabs but the first, adds courses at regular intervals. */
export function toFeedRows(tab: number, items: List<Immutable<FeedItem>>, courses: CourseList) {
  const cards = items.map(toFeedCard).toArray()
  if (tab > 0) {
    assignCoursesToTab(tab, cards.length, courses).forEach((course, i) => {
      cards.splice(i * (CARDS_BEFORE_COURSE + 1) + CARDS_BEFORE_COURSE, 0, toCourseFeedCard(course))
    })
  }
  return Array.from({ length: Math.ceil(cards.length / 2) }, (_, row): FeedCardRow => {
    return { key: String(row), cards: cards.slice(row * 2, row * 2 + 2) }
  })
}
