import type { List } from 'immutable'
import { url } from '@/core/router/url'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import type { RecipeCollection } from '@/view/shared/allRecipeCollectionModel'
import type { CourseList } from '@/view/shared/recommendCourseModel'
import type { BannerItem, CategoryBlock } from './homeTypes'

type CategoryBlockList = List<Immutable<CategoryBlock>>

const isBigBanner = (block: Immutable<CategoryBlock>) => block.get('style') === 1
const COURSE_ROUTES = ['lesson', 'lessonSeries']

const MIN_BANNER_ENTRY_COUNT = 6

const toBannerItem = (collection: Immutable<RecipeCollection>) =>
  toImmutable<BannerItem>({
    key: collection.get('key'),
    title: collection.get('coverTitle') ?? '',
    image: collection.get('coverImage') ?? '',
    link: collection.get('link'),
  })

/** If the first large banner has too few entries, fills it up with recommended collections. */
export function addCollectionsToBanner(blocks: CategoryBlockList, collections: List<Immutable<RecipeCollection>>) {
  const banner = blocks.find(isBigBanner)
  if (!banner) return blocks
  const entries = banner.get('item')
  const added = collections.take(Math.max(0, MIN_BANNER_ENTRY_COUNT - entries.size)).map(toBannerItem)
  return blocks.map((block) => (block === banner ? banner.set('item', entries.concat(added)) : block))
}

/** Returns the courses without those that the large banner at the top of the page already links to. */
export function excludeCoursesInBanner(courses: CourseList, blocks: CategoryBlockList) {
  const top = blocks.first()
  if (!top || !isBigBanner(top)) return courses
  const advertised = top.get('item').map((entry) => {
    const { pathname, search } = url.toInfo(entry.get('link'))
    return COURSE_ROUTES.includes(pathname[0]) && search.contentId
  })
  return courses.filterNot((course) => advertised.includes(String(course.get('courseId'))))
}
