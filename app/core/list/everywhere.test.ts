import { toImmutable } from '@/core/util/immutable'
import { everywhere } from './everywhere'
import { PageHelper } from './PageHelper'

const listOf = (...rows: { key: number }[]) => {
  const change = jest.fn()
  const list = new PageHelper({ change }, '/feed', (page) => page)
  for (const row of rows) list.setItem(toImmutable(row))
  return { change, rows: () => list.get().get('data').toJS() }
}

test('a new title shows on the recipe and within what was made from it, and draws nothing else', () => {
  const recipes = listOf({ key: 1, contentId: 5, coverTitle: '戚风' } as never)
  const dishes = listOf({ key: 2, contentId: 6, title: '戚风', recipe: { contentId: 5, title: '戚风' } } as never)
  const others = listOf({ key: 3, contentId: 7, title: '戚风' } as never)
  everywhere.update({ contentId: '5' }, { title: '抹茶戚风', coverTitle: '抹茶戚风' })
  expect(recipes.rows()).toEqual([{ key: 1, contentId: 5, coverTitle: '抹茶戚风' }])
  expect(dishes.rows()).toEqual([{ key: 2, contentId: 6, title: '戚风', recipe: { contentId: 5, title: '抹茶戚风' } }])
  expect(others.change).not.toHaveBeenCalled()
})
