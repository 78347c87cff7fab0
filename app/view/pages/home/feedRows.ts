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

/** Two cards side by side; the last row may hold one. */
export interface FeedRow {
  key: string
  cards: FeedCard[]
}

const { RECIPE, COURSE, COLLECTION, COLLECTION_ALT, RECIPE_LIST, RECIPE_LIST_ALT } = ContentType
const COLLECTIONS: number[] = [COLLECTION, COLLECTION_ALT, RECIPE_LIST, RECIPE_LIST_ALT]
/** The owner of the videos for beginners, which are shown as something to read. */
const BEGINNER_GUIDE = 3

function kindOf(item: Immutable<FeedItem>) {
  // Only the rows of the selection name their kind; the other tabs hold nothing but recipes.
  const type = item.get('contentType') ?? RECIPE
  if (type === RECIPE) return 'recipe'
  if (type === COURSE && item.get('courseOwnerType') !== BEGINNER_GUIDE) return 'lesson'
  return COLLECTIONS.includes(type) ? 'collection' : 'article'
}

const toCard = (item: Immutable<FeedItem>): FeedCard => ({
  key: item.get('key'),
  type: kindOf(item),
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

const toCourseCard = (course: Immutable<CourseCard>): FeedCard => ({
  key: `course_${course.get('key')}`,
  type: 'lesson',
  link: course.get('link'),
  coverImage: course.get('image'),
  title: course.get('title'),
  buyNum: course.get('buyNum'),
})

/** After so many cards comes a course. */
const CARDS_BEFORE_COURSE = 11

/** The tab that got each of the recommended courses, in their order. No course appears in two tabs. */
const owners: number[] = []

/** The courses of a tab: it gets more of them as it grows, for as long as there are any left. */
function dealCourses(tab: number, cardCount: number, courses: CourseList) {
  const held = owners.filter((owner) => owner === tab).length
  const wanted = Math.floor(cardCount / CARDS_BEFORE_COURSE)
  const left = courses.size - owners.length
  for (let more = Math.min(wanted - held, left); more > 0; more--) owners.push(tab)
  return courses.filter((_, index) => owners[index] === tab)
}

/** The feed as it is drawn: two cards a row, and on every tab but the first a course now and then. */
export function toFeedRows(tab: number, items: List<Immutable<FeedItem>>, courses: CourseList) {
  const cards = items.map(toCard).toArray()
  if (tab > 0) {
    dealCourses(tab, cards.length, courses).forEach((course, i) => {
      cards.splice(i * (CARDS_BEFORE_COURSE + 1) + CARDS_BEFORE_COURSE, 0, toCourseCard(course))
    })
  }
  return Array.from({ length: Math.ceil(cards.length / 2) }, (_, row): FeedRow => {
    return { key: String(row), cards: cards.slice(row * 2, row * 2 + 2) }
  })
}
