import { List } from 'immutable'
import { createRecord } from '@/core/util/immutable'
import { MultiPageHelper } from './MultiPageHelper'
import type { PageState } from './PageHelper'

interface Row {
  key: number
}

const stateOf = (size: number): PageState<Row> =>
  createRecord({ data: List(Array(size).fill(null)), hasMore: true, count: 0 })

test.each([
  { held: 0, nextIndex: 0, reloadSize: 10 },
  { held: 3, nextIndex: 10, reloadSize: 10 },
  { held: 23, nextIndex: 23, reloadSize: 23 },
])('requests the next page from index $nextIndex if $held rows are loaded', async ({ held, nextIndex, reloadSize }) => {
  const fetch = jest.fn(async () => stateOf(held))
  const list = new MultiPageHelper<Row>({ fetch, data: stateOf(held) })
  await list.fetchNext()
  await list.fetch()
  expect(fetch.mock.calls).toEqual([
    [{ pageIndex: nextIndex, pageSize: 10, all: false }, expect.anything()],
    [{ pageIndex: 0, pageSize: reloadSize, all: true }, expect.anything()],
  ])
})

test('runs all loads one after another, and keeps the rows if one fails', async () => {
  const fetch = jest
    .fn(async (_request: unknown, state: PageState<Row>) => stateOf(state.get('data').size + 10))
    .mockRejectedValueOnce('')
  const list = new MultiPageHelper<Row>({ fetch })
  const drawn = jest.fn()
  const loads = await Promise.allSettled([list.fetchNext(drawn), list.fetchNext(drawn), list.fetchNext(drawn)])
  expect(loads.map(({ status }) => status)).toEqual(['rejected', 'fulfilled', 'fulfilled'])
  expect(fetch.mock.calls.map(([request]) => request)).toMatchObject([
    { pageIndex: 0 },
    { pageIndex: 0 },
    { pageIndex: 10 },
  ])
  expect(drawn).toHaveBeenCalledTimes(3)
  expect(list.get().get('data').size).toBe(20)
})
