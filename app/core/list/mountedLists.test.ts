import { Map as ImmutableMap } from 'immutable'
import { toImmutable } from '@/core/util/immutable'
import { LOST_RESPONSE, mockServer } from '@/testing/mockServer'
import { LoadedRecord } from './LoadedRecord'
import { mountedLists } from './mountedLists'
import { PageHelper } from './PageHelper'

const owner = { change: jest.fn() }

test('repeats only failed loads', async () => {
  const rows = [{ key: 1 }, { key: 2 }]
  const { requests, responses } = mockServer({ '/rows': rows, '/lost': LOST_RESPONSE, '/loaded': { title: '戚风' } })
  const list = new PageHelper(owner, '/rows', (data: { key: number }[]) => ({ data }))
  const [lost, loaded] = ['/lost', '/loaded'].map((path) => new LoadedRecord<object>(owner, path))
  await Promise.all([list.fetch(), loaded.fetch()])
  responses['/rows'] = LOST_RESPONSE
  expect(await Promise.all([list.fetchNext(), lost.fetch()])).toEqual([false, false])

  requests.length = 0
  Object.assign(responses, { '/rows': rows, '/lost': { title: '抹茶戚风' } })
  mountedLists.retryFailedLoads()
  await new Promise((resolve) => setTimeout(resolve, 20))
  expect(requests.map(([path, params]) => [path, params?.pageIndex]).sort()).toEqual([
    ['/lost', undefined],
    ['/rows', 0],
  ])
  expect([list.get().get('hasFailed'), lost.hasFailed, lost.get().isEmpty()]).toEqual([undefined, false, false])
})

const listOf = (...rows: { key: number }[]) => {
  const change = jest.fn()
  const list = new PageHelper({ change }, '/feed', (page) => page)
  for (const row of rows) list.setItem(toImmutable(row))
  return { change, rows: () => list.get().get('data').toJS() }
}

test('updates a title in the recipe and in posts about it, and re-renders no other list', () => {
  const recipes = listOf({ key: 1, contentId: 5, coverTitle: '戚风' } as never)
  const dishes = listOf({ key: 2, contentId: 6, title: '戚风', recipe: { contentId: 5, title: '戚风' } } as never)
  const others = listOf({ key: 3, contentId: 7, title: '戚风' } as never)
  mountedLists.updateRecord({ contentId: '5' }, { title: '抹茶戚风', coverTitle: '抹茶戚风' })
  expect(recipes.rows()).toEqual([{ key: 1, contentId: 5, coverTitle: '抹茶戚风' }])
  expect(dishes.rows()).toEqual([{ key: 2, contentId: 6, title: '戚风', recipe: { contentId: 5, title: '抹茶戚风' } }])
  expect(others.change).not.toHaveBeenCalled()
})

test('an update copies only the records that it changes', () => {
  const posts = Array.from({ length: 50 }, (_, key) => ({ key, contentId: key, title: '戚风', likeNum: 3 }))
  const { rows } = listOf(...posts)
  const set = jest.spyOn(ImmutableMap.prototype, 'set')
  mountedLists.updateRecord({ contentId: 7 }, { title: '抹茶戚风' })
  expect(set.mock.calls.length).toBeLessThan(10)
  set.mockRestore()
  expect(rows()[7]).toMatchObject({ title: '抹茶戚风' })
})
