import { type Immutable, toImmutable } from '@/core/util/immutable'
import type { CourseCard } from '@/view/shared/courseTypes'
import { toFeedRows } from './feedRows'
import type { FeedItem } from './homeTypes'

const createItems = (count: number) =>
  toImmutable(Array.from({ length: count }, (_, i): FeedItem => ({ key: `${i}type2`, link: `/recipe/${i}` })))
const courses = toImmutable(
  Array.from({ length: 6 }, (_, key) => ({ key, title: `课${key}` }) as CourseCard),
) as Immutable<CourseCard[]>

const getCards = (tab: number, count: number) =>
  toFeedRows(tab, createItems(count), courses).flatMap(({ cards }) => cards)
const getCourseCards = (tab: number, count: number) =>
  getCards(tab, count).flatMap(({ type, title }, index) => (type === 'lesson' ? [[index, title]] : []))

test('shows a course as every twelfth card, and each course in one tab only, until all are used', () => {
  expect(getCourseCards(0, 25)).toEqual([])
  expect(getCourseCards(1, 10)).toEqual([])
  expect(getCourseCards(1, 30)).toEqual([
    [11, '课0'],
    [23, '课1'],
  ])
  expect(getCourseCards(3, 11)).toEqual([[11, '课2']])
  expect(getCourseCards(1, 44).map(([, title]) => title)).toEqual(['课0', '课1', '课3', '课4'])
  expect(getCourseCards(2, 99).map(([, title]) => title)).toEqual(['课5'])
})

test('puts two cards in each row, and a single one in the last row if their number is odd', () => {
  expect(toFeedRows(0, createItems(25), courses).map(({ cards }) => cards.length)).toEqual([...Array(12).fill(2), 1])
})

test.each([
  [
    { contentType: 2, coverSummary: '松软' },
    { type: 'recipe', subTitle: '松软' },
  ],
  [
    { introduce: '松软', coverSummary: '别的' },
    { type: 'recipe', subTitle: '松软' },
  ],
  [
    { contentType: 16, courseOwnerType: 2, buyNum: 9 },
    { type: 'lesson', buyNum: 9 },
  ],
  [
    { contentType: 16, courseOwnerType: 3, summary: '入门' },
    { type: 'article', subTitle: '入门' },
  ],
  [
    { contentType: 14, totalNum: 8 },
    { type: 'collection', recipeNum: 8 },
  ],
  [
    { contentType: 1, coverSummary: '读' },
    { type: 'article', subTitle: '读' },
  ],
])('converts %j to the card %j', (item, card) => {
  const [row] = toFeedRows(0, toImmutable([{ key: 'a', link: '/', ...item }]), courses)
  expect(row.cards[0]).toMatchObject(card)
})
