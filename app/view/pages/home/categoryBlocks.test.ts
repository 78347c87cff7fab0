import { type Immutable, toImmutable } from '@/core/util/immutable'
import type { RecipeCollection } from '@/view/shared/allRecipeCollectionModel'
import type { CourseCard } from '@/view/shared/courseTypes'
import { addCollectionsToBanner, excludeCoursesInBanner } from './categoryBlocks'
import type { CategoryBlock } from './homeTypes'

const createBlocks = (style: number, ...links: string[]) =>
  toImmutable([
    { key: 1, style, item: links.map((link, key) => ({ key, link })) },
    { key: 2, style: 1, item: [{ key: 9, link: '' }] },
  ]) as unknown as Immutable<CategoryBlock[]>

test('adds collections to the first large banner until it has six entries, but not to other banners', () => {
  const collections = toImmutable(
    Array.from({ length: 10 }, (_, key) => ({ key, link: `/collection/${key}` }) as RecipeCollection),
  )
  const sizes = (blocks: Immutable<CategoryBlock[]>) =>
    addCollectionsToBanner(blocks, collections)
      .map((block) => block.get('item').size)
      .toJS()
  expect(sizes(createBlocks(1, 'a', 'b'))).toEqual([6, 1])
  expect(sizes(createBlocks(2, 'a', 'b'))).toEqual([2, 6])
  expect(sizes(createBlocks(1, ...'abcdefg'))).toEqual([7, 1])
})

test('does not recommend courses that the banner at the top already links to', () => {
  const courses = toImmutable([7, 8, 9].map((courseId) => ({ courseId }) as CourseCard))
  const shown = (blocks: Immutable<CategoryBlock[]>) =>
    excludeCoursesInBanner(courses, blocks)
      .map((course) => course.get('courseId'))
      .toJS()
  const links = ['/lesson?contentId=7', '/lessonSeries?contentId=9', '/newbie/video?contentId=8', '']
  expect(shown(createBlocks(1, ...links))).toEqual([8])
  expect(shown(createBlocks(2, ...links))).toEqual([7, 8, 9])
})
