import { http } from '@/core/http/http'
import { delay } from '@/core/util/delay'
import { message } from '@/core/util/message'
import { everywhere } from './everywhere'
import { PageHelper } from './PageHelper'

jest.mock('@/core/util/message')

interface Row {
  key: number
  title?: string
}
type Answer = Row[] | Error

const get = jest.spyOn(http, 'get')

/** Plays the service, which gives these pages one after another. */
function serve(...pages: Answer[]) {
  get.mockReset()
  for (const data of pages) {
    get.mockResolvedValueOnce(data instanceof Error ? { code: 1, msg: data.message } : { code: 0, msg: '', data })
  }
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
const asked = () => get.mock.calls.map(([, params]) => params)

test('pages follow each other until one brings nothing new', async () => {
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
  expect(asked()).toEqual([
    { pageIndex: 0, pageSize: 10 },
    { pageIndex: 3, pageSize: 10 },
    { pageIndex: 4, pageSize: 10 },
  ])
})

test('a reload asks for all that is held, and for what has come in front', async () => {
  const list = newList()
  serve(rows(0, 25), rows(5, 30), rows(3, 30))
  await list.fetch()
  const former = list.getItem(5)
  await list.fetch()
  expect(keysOf(list)).toEqual(rows(5, 30).map(({ key }) => key))
  expect(list.getItem(5)).toBe(former)
  await list.fetchPrev(2)
  expect(asked().map((params) => (params as { pageSize: number }).pageSize)).toEqual([10, 25, 27])
})

test('a list that had ended goes on after a reload that brings rows', async () => {
  const list = newList()
  list.clear()
  serve(rows(0, 10), rows(10, 12))
  await list.fetch()
  expect(get).toHaveBeenCalledTimes(1)
  await list.fetchNext()
  expect(keysOf(list)).toHaveLength(12)
})

test('what the user changes or deletes while a load is on its way is newer than its answer', async () => {
  const list = newList()
  serve(rows(1, 5))
  await list.fetch()
  let answer = (_: object) => {}
  const load = () => {
    get.mockReset().mockReturnValueOnce(new Promise((resolve) => (answer = resolve as typeof answer)) as never)
    const loading = list.fetch()
    return delay(20).then(() => ({ loading }))
  }
  const { loading } = await load()
  list.setItem(list.getItem(2).set('title', 'changed'))
  everywhere.remove({ key: 3 })
  everywhere.remove({ title: undefined })
  answer({ code: 0, msg: '', data: rows(1, 5) })
  await loading
  expect(list.getItem(2).get('title')).toBe('changed')
  expect(keysOf(list)).toEqual([1, 2, 4])

  list.setItem(list.getItem(1).set('title', 'on its way'), true)
  const { loading: next } = await load()
  answer({ code: 0, msg: '', data: rows(1, 5) })
  await next
  expect(list.getItem(1).get('title')).toBe('on its way')
  expect(list.getItem(2).get('title')).toBeUndefined()
})

test('while a page is loading, further calls join it and send nothing', async () => {
  const list = newList()
  serve(rows(0, 3))
  list.fetch()
  expect(await list.fetchNext()).toBe(true)
  expect(keysOf(list)).toHaveLength(3)
  expect(get).toHaveBeenCalledTimes(1)
})

test('a reload is made also while the next page loads, which tells nothing of the rows held', async () => {
  const list = newList()
  serve([{ key: 1, title: 'old' }], [{ key: 2 }], [{ key: 1, title: 'new' }, { key: 2 }])
  await list.fetch()
  list.fetchNext()
  await Promise.all([list.fetch(), list.fetch()])
  expect(list.getItem(1).get('title')).toBe('new')
  expect(get).toHaveBeenCalledTimes(3)
})

test('who reaches the end during a reload gets the next page after it', async () => {
  const list = newList()
  serve(rows(0, 3), rows(0, 3), rows(3, 5))
  await list.fetch()
  list.fetch()
  await Promise.all([list.fetchNext(), list.fetchNext()])
  expect(keysOf(list)).toEqual([0, 1, 2, 3, 4])
  expect(get).toHaveBeenCalledTimes(3)

  serve(new Error('太快了'), rows(5, 7))
  list.fetch()
  expect(await list.fetchNext()).toBe(false)
  expect(list.get().get('hasFailed')).toBe(true)
})

test('a complete list stays so after a reload that ends with the same row', async () => {
  const list = newList()
  serve(rows(1, 3), [], rows(0, 3), rows(0, 4))
  await list.fetch()
  await list.fetchNext()
  await list.fetchPrev()
  expect(list.get().get('hasMore')).toBe(false)
  await list.fetchPrev()
  expect(list.get().get('hasMore')).toBe(true)
})

test('a complete list finds what the service has put behind its last row', async () => {
  const list = newList()
  let held = rows(0, 12)
  get.mockReset().mockImplementation(async (_path, params) => {
    const { pageIndex, pageSize } = params as { pageIndex: number; pageSize: number }
    return { code: 0, msg: '', data: held.slice(pageIndex, pageIndex + pageSize) } as never
  })
  const loadAll = async () => {
    while (list.get().get('hasMore')) await list.fetchNext()
  }
  await loadAll()
  held = rows(0, 14)
  await list.fetch()
  await loadAll()
  expect(keysOf(list)).toHaveLength(14)
})

test('a reload that is asked for after a change joins no load from before it', async () => {
  const list = newList()
  serve([{ key: 1, title: 'old' }], [{ key: 1, title: 'new' }])
  const loading = list.fetch()
  http.changes++
  await Promise.all([loading, list.fetch(), list.fetch()])
  expect(list.getItem(1).get('title')).toBe('new')
  expect(get).toHaveBeenCalledTimes(2)
})

test('a load that sets out while a change is on its way is followed by another one', async () => {
  const list = newList()
  serve([{ key: 1 }], [{ key: 1 }, { key: 2 }])
  let confirm = () => {}
  const changing = jest.spyOn(http, 'changing', 'get')
  changing.mockReturnValueOnce(new Promise((resolve) => (confirm = () => resolve([]))))
  await list.fetch()
  expect(keysOf(list)).toEqual([1])
  confirm()
  await delay(20)
  expect(keysOf(list)).toEqual([1, 2])
})

test('a load that fails tells why, keeps the rows and lets the next one start', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  let isBroken = false
  const list = new PageHelper<Row>(owner, '/list', (data: Row[]) => {
    if (isBroken) throw new Error('unexpected answer')
    return { data }
  })
  serve(rows(0, 3), new Error('太快了'), rows(3, 5), rows(3, 5))
  await list.fetch()
  owner.change.mockClear()
  expect(await list.fetchNext()).toBe(false)
  expect(message).toHaveBeenCalledWith('太快了')
  isBroken = true
  expect(await list.fetchNext()).toBe(false)
  // The second load also ended the sight of the first one's failure.
  expect(owner.change).toHaveBeenCalledTimes(3)
  expect(keysOf(list)).toEqual([0, 1, 2])
  expect(list.get().get('hasFailed')).toBe(true)
  isBroken = false
  expect(await list.fetchNext()).toBe(true)
  expect(list.get().get('hasFailed')).toBeFalsy()
  expect(keysOf(list)).toHaveLength(5)
})

test('a record that cannot be read costs its row', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  type Visit = { id: number; recipe?: { title: string } }
  const list = new PageHelper<Row>(owner, '/list', ({ history }: { history: { data: Visit[] } }) => ({
    data: history.data.map(({ id, recipe }) => ({ key: id, title: (recipe as { title: string }).title })),
  }))
  const recipe = { title: '戚风' }
  const data = [{ id: 1, recipe }, { id: 2 }, { id: 3, recipe }]
  get.mockReset().mockResolvedValueOnce({ code: 0, msg: '', data: { history: { data } } })
  expect(await list.fetch()).toBe(true)
  expect(keysOf(list)).toEqual([1, 3])
})

test('a list with a cursor tells the last row that it holds', async () => {
  const list = newList({ pageSize: 30, lastCursor: { key: 'contentId', keyPath: ['key'] } })
  serve(rows(0, 3), [])
  await list.fetchNext()
  await list.fetchNext()
  expect(asked()).toEqual([
    { pageIndex: 0, pageSize: 30 },
    { pageIndex: 3, pageSize: 30, contentId: 2 },
  ])
})
