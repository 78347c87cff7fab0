import { toImmutable } from '@/core/util/immutable'
import { createMallGridEntries } from './createMallGridEntries'

test('gives banners, notices and titles a whole row, and puts two goods in each row', () => {
  const category = (categoryId: number, style: number, count: number) => ({
    categoryId,
    style,
    title: `${categoryId}`,
    item: Array.from({ length: count }, (_, index) => ({
      categoryItemId: index,
      link: '',
      image: '',
      title: '',
      point: 1,
    })),
  })
  const categories = [category(1, 1, 3), category(2, 2, 2), category(3, 3, 3), category(4, 9, 2), category(5, 3, 2)]
  const entries = createMallGridEntries(toImmutable(categories))
  const types = entries.map(({ type }) => (type === 'sectionPadding' ? '-' : type))
  expect(types).toEqual([1, '-', 2, '-', 2, '-', 'sectionTitle', '-', 3, 3, 3, '-', 'sectionTitle', '-', 3, 3])
  expect(new Set(entries.map(({ key }) => key)).size).toBe(entries.length)
})
