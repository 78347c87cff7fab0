import { delay } from '@/core/util/delay'
import { message } from '@/core/util/message'
import { LOST_RESPONSE, mockServer, Rejection } from '@/testing/mockServer'
import { mountedLists } from './mountedLists'
import { PageHelper } from './PageHelper'

jest.mock('@/core/util/message')

interface Row {
  key: number
  title?: string
}

let server: ReturnType<typeof mockServer>

/** Mocks the server: it responds to the next requests with these pages, in this order. */
function serve(...pages: unknown[]) {
  server = mockServer({ '/list': () => pages.shift() })
}
const rows = (from: number, to: number) => Array.from({ length: to - from }, (_, index) => ({ key: from + index }))
const owner = { change: jest.fn() }
const newList = (options?: object) =>
  new PageHelper<Row>(owner, '/list', (data: Row[]) => ({ data, count: 99 }), options)
const keysOf = (list: PageHelper<Row>) =>
  list
    .get()
    .get('data')
    .map((row) => row.get('key'))
    .toJS()
const getRequestedPages = () => server.requests.map(([, params]) => params)

test('loads pages until one has no new rows', async () => {
  const list = newList()
  serve(rows(0, 3), [{ key: 3 }, { key: 1, title: 'new' }], [{ key: 2 }])
  expect(await list.fetch()).toBe(true)
  expect(list.get().toJS()).toMatchObject({ data: rows(0, 3), hasMore: true, count: 99 })
  await list.fetchNext()
  expect(keysOf(list)).toEqual([0, 1, 2, 3])
  expect(list.getItem('1').get('title')).toBe('new')
  await list.fetchNext()
  expect(list.get().get('hasMore')).toBe(false)

  owner.change.mockClear()
  expect(await list.fetchNext()).toBe(true)
  expect(owner.change).toHaveBeenCalledTimes(1)
  expect(getRequestedPages()).toEqual([
    { pageIndex: 0, pageSize: 10 },
    { pageIndex: 3, pageSize: 10 },
    { pageIndex: 4, pageSize: 10 },
  ])
})

test('keeps the total number of rows if the server sends it only with the first page', async () => {
  const list = new PageHelper<Row>(owner, '/list', (page: { data: Row[]; count?: number }) => page)
  serve({ data: rows(0, 10), count: 12 }, { data: rows(10, 12) })
  await list.fetch()
  await list.fetchNext()
  expect(list.get().get('count')).toBe(12)
})

test('reloads all loaded rows, and requests new ones at the start of the list', async () => {
  const list = newList()
  serve(rows(0, 25), rows(5, 30), rows(3, 30))
  await list.fetch()
  const former = list.getItem(5)
  await list.fetch()
  expect(keysOf(list)).toEqual(rows(5, 30).map(({ key }) => key))
  expect(list.getItem(5)).toBe(former)
  await list.fetchPrev(2)
  expect(getRequestedPages().map(({ pageSize }) => pageSize)).toEqual([10, 25, 27])
})

test('requests the right rows of the next page, and of a reload, if `dataFilter` removes some', async () => {
  const list = new PageHelper<Row>(owner, '/list', (data: Row[]) => ({
    data: data.filter(({ key }) => key % 2),
    pageSize: data.length,
  }))
  serve(rows(0, 10), rows(10, 20), rows(0, 20))
  await list.fetch()
  await list.fetchNext()
  expect(keysOf(list)).toHaveLength(10)
  await list.fetch()
  expect(keysOf(list)).toHaveLength(10)
  expect(getRequestedPages()).toEqual([
    { pageIndex: 0, pageSize: 10 },
    { pageIndex: 10, pageSize: 10 },
    { pageIndex: 0, pageSize: 20 },
  ])
})

test('goes on to the next page while `dataFilter` removes all rows, but not endlessly', async () => {
  const list = new PageHelper<Row>(owner, '/list', (data: Row[]) => ({
    data: data.filter(({ key }) => key % 100 >= 20),
    pageSize: data.length,
  }))
  serve(rows(0, 10), rows(10, 20), rows(20, 22))
  await list.fetch()
  expect(keysOf(list)).toEqual([20, 21])
  serve(rows(100, 110), rows(110, 120), rows(120, 122))
  await list.fetchNext()
  expect(keysOf(list)).toEqual([20, 21, 120, 121])
  mockServer({ '/list': rows(0, 10) })
  expect(await list.fetchNext()).toBe(true)
  expect(list.get().get('hasMore')).toBe(false)
})

test('can load further pages of a cleared list after a reload that returns rows', async () => {
  const list = newList()
  list.clear()
  serve(rows(0, 10), rows(10, 12))
  await list.fetch()
  expect(server.requests).toHaveLength(1)
  await list.fetchNext()
  expect(keysOf(list)).toHaveLength(12)
})

test('keeps changes and deletions that the user makes during a load', async () => {
  const list = newList()
  serve(rows(1, 5))
  await list.fetch()
  let respond = (_: Row[]) => {}
  const load = () => {
    serve(new Promise((resolve) => (respond = resolve)))
    const loading = list.fetch()
    return delay(20).then(() => ({ loading }))
  }
  const { loading } = await load()
  list.setItem(list.getItem(2).set('title', 'changed'))
  mountedLists.removeRecord({ key: 3 })
  mountedLists.removeRecord({ title: undefined })
  respond(rows(1, 5))
  await loading
  expect(list.getItem(2).get('title')).toBe('changed')
  expect(keysOf(list)).toEqual([1, 2, 4])

  const { loading: next } = await load()
  respond(rows(1, 5))
  await next
  expect(list.get().get('data').toJS()).toEqual(rows(1, 5))
})

test('rebuilds the list once when a change affects many rows, such as a follow of their author', async () => {
  const list = newList()
  serve(rows(0, 100).map((row) => ({ ...row, clientId: 7 })))
  await list.fetch()
  const readRows = jest.spyOn(Map.prototype, 'values')
  mountedLists.patchRecord({ clientId: 7 }, (row) => row.setIn(['isFollow'], 1))
  expect(readRows.mock.calls.length).toBeLessThan(10)
  readRows.mockRestore()
  expect(list.getItem(99).toJS()).toMatchObject({ isFollow: 1 })
})

test('sends no further request while the first page is loading', async () => {
  const list = newList()
  serve(rows(0, 3))
  list.fetch()
  expect(await list.fetchNext()).toBe(true)
  expect(keysOf(list)).toHaveLength(3)
  expect(server.requests).toHaveLength(1)
})

test('a reload during the load of the next page sends its own request, to refresh the earlier rows', async () => {
  const list = newList()
  serve([{ key: 1, title: 'old' }], [{ key: 2 }], [{ key: 1, title: 'new' }, { key: 2 }])
  await list.fetch()
  list.fetchNext()
  await Promise.all([list.fetch(), list.fetch()])
  expect(list.getItem(1).get('title')).toBe('new')
  expect(server.requests).toHaveLength(3)
})

test('loads the next page after a pending reload, unless the reload fails', async () => {
  const list = newList()
  serve(rows(0, 3), rows(0, 3), rows(3, 5))
  await list.fetch()
  list.fetch()
  await Promise.all([list.fetchNext(), list.fetchNext()])
  expect(keysOf(list)).toEqual([0, 1, 2, 3, 4])
  expect(server.requests).toHaveLength(3)

  serve(new Rejection('太快了'), rows(5, 7))
  list.fetch()
  expect(await list.fetchNext()).toBe(false)
  expect(list.get().get('hasFailed')).toBe(true)
})

test('looks for no more pages if a complete list still ends with the same row after a reload', async () => {
  const list = newList()
  serve(rows(1, 3), [], rows(0, 3), rows(0, 4))
  await list.fetch()
  await list.fetchNext()
  await list.fetchPrev()
  expect(list.get().get('hasMore')).toBe(false)
  await list.fetchPrev()
  expect(list.get().get('hasMore')).toBe(true)
})

test('finds rows that were added at the end of a complete list', async () => {
  const list = newList()
  let held = rows(0, 12)
  mockServer({ '/list': ({ pageIndex = 0, pageSize = 0 }) => held.slice(pageIndex, pageIndex + pageSize) })
  const loadAll = async () => {
    while (list.get().get('hasMore')) await list.fetchNext()
  }
  await loadAll()
  held = rows(0, 14)
  await list.fetch()
  await loadAll()
  expect(keysOf(list)).toHaveLength(14)
})

test('a reload during another one sends its own request, because the user may have changed something', async () => {
  const list = newList()
  serve([{ key: 1, title: 'old' }], [{ key: 1, title: 'new' }])
  const loading = list.fetch()
  await delay(20)
  await Promise.all([loading, list.fetch(), list.fetch()])
  expect(list.getItem(1).get('title')).toBe('new')
  expect(server.requests).toHaveLength(2)
})

test('shows why a load has failed, keeps the rows, and can load again', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  let isBroken = false
  const list = new PageHelper<Row>(owner, '/list', (data: Row[]) => {
    if (isBroken) throw new Error('unexpected answer')
    return { data }
  })
  serve(rows(0, 3), new Rejection('太快了'), rows(3, 5), rows(3, 5))
  await list.fetch()
  owner.change.mockClear()
  expect(await list.fetchNext()).toBe(false)
  expect(message).toHaveBeenCalledWith('太快了')
  isBroken = true
  expect(await list.fetchNext()).toBe(false)
  // The second load re-renders twice: when it starts, to reset `hasFailed`, and when it fails.
  expect(owner.change).toHaveBeenCalledTimes(3)
  expect(keysOf(list)).toEqual([0, 1, 2])
  expect(list.get().get('hasFailed')).toBe(true)
  isBroken = false
  expect(await list.fetchNext()).toBe(true)
  expect(list.get().get('hasFailed')).toBeFalsy()
  expect(keysOf(list)).toHaveLength(5)
})

test.each([null, {}, { history: null }, { history: { count: 0 } }])('an empty list may arrive as %j', async (data) => {
  const toRows = ({ history }: { history: { data: Row[] } }) => ({ data: history.data.map((row) => row) })
  const list = new PageHelper<Row>(owner, '/list', toRows)
  mockServer({ '/list': data })
  expect(await list.fetch()).toBe(true)
  expect(list.get().toJS()).toMatchObject({ data: [], hasMore: false })
})

test('leaves out records that can’t be converted', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  type Visit = { id: number; recipe?: { title: string } }
  const list = new PageHelper<Row>(owner, '/list', ({ history }: { history: { data: Visit[] } }) => ({
    data: history.data.map(({ id, recipe }) => ({ key: id, title: (recipe as { title: string }).title })),
  }))
  const recipe = { title: '戚风' }
  const data = [{ id: 1, recipe }, { id: 2 }, { id: 3, recipe }]
  serve({ history: { data } })
  expect(await list.fetch()).toBe(true)
  expect(keysOf(list)).toEqual([1, 3])
})

test('sends the id of the last loaded row if a cursor is configured', async () => {
  const list = newList({ pageSize: 30, lastCursor: { key: 'contentId', keyPath: ['key'] } })
  serve(rows(0, 3), [])
  await list.fetchNext()
  await list.fetchNext()
  expect(getRequestedPages()).toEqual([
    { pageIndex: 0, pageSize: 30 },
    { pageIndex: 3, pageSize: 30, contentId: 2 },
  ])
})

test('shows network errors only if the user retries a failed load', async () => {
  serve(LOST_RESPONSE, LOST_RESPONSE, LOST_RESPONSE)
  jest.mocked(message).mockClear()
  const list = newList()
  await list.fetch()
  expect(list.retryIfFailed()).toBe(true)
  await delay(20)
  expect(message).not.toHaveBeenCalledWith('当前网络存在异常')
  await list.fetch()
  expect(message).toHaveBeenCalledWith('当前网络存在异常')
})
