import type { ApiResponse } from '@/core/http/http'
import { toImmutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { mockServer } from '@/testing/mockServer'
import { LoadedRecord } from './LoadedRecord'
import { mountedLists } from './mountedLists'
import { PageHelper } from './PageHelper'
import { getNestedRows, toggleRow } from './rows'

jest.mock('@/core/util/message')

jest.useFakeTimers()
afterEach(async () => {
  // Wait until the next tap no longer counts as the second one of a double tap.
  await jest.runAllTimersAsync()
  jest.clearAllMocks()
})

const LIKE = { statePath: ['visitClient', 'likeNum'], countPath: ['likeNum'] }

/** Creates a list of three rows, and a request that stays pending until the test calls `answer` with the response. */
function setUp(isLiked = 0) {
  let answer!: (answer: Partial<ApiResponse>) => void
  const send = jest.fn(() => new Promise<ApiResponse>((resolve) => (answer = resolve as typeof answer)))
  const change = jest.fn()
  const toRow = (key: number) => ({ key, likeNum: 10, visitClient: { likeNum: isLiked, rewardNum: 1 } })
  const rows = new PageHelper<ReturnType<typeof toRow>>({ change }, '/list', (page) => page)
  for (const key of [1, 2, 3]) rows.setItem(toImmutable(toRow(key)))
  return {
    rows,
    send,
    change,
    answer: (given: Partial<ApiResponse>) => answer(given),
    reorder: () => rows.set(rows.get().update('data', (data) => data.reverse())),
    likes: () =>
      rows
        .get()
        .get('data')
        .map((row) => `${row.get('key')}: ${row.get('likeNum')}/${row.getIn(['visitClient', 'likeNum'])}`)
        .toJS(),
  }
}

test('shows a like immediately, then the count from the response, even if the row has moved', async () => {
  const { rows, send, answer, reorder, likes } = setUp()
  const liking = toggleRow(rows, 1, { ...LIKE, send })
  expect(likes()).toEqual(['1: 11/1', '2: 10/0', '3: 10/0'])
  expect(await toggleRow(rows, 1, { ...LIKE, send })).toBe(false)
  expect(send.mock.calls).toEqual([[false]])
  reorder()
  answer({ code: 0, data: { likeNum: 15, visitClient: { likeNum: 1 } } })
  expect(await liking).toBe(true)
  expect(likes()).toEqual(['3: 10/0', '2: 10/0', '1: 15/1'])
  expect(rows.getItem(1).getIn(['visitClient', 'rewardNum'])).toBe(1)
  expect(await toggleRow(rows, 1, { ...LIKE, send })).toBe(false)
  expect(send).toHaveBeenCalledTimes(1)
})

test('after a like without a response, shows the state that the server has', async () => {
  const { rows, send, answer, likes } = setUp()
  const liked = { key: 3, likeNum: 11, visitClient: { likeNum: 1 } }
  mockServer({ '/list': { data: [liked] } })
  const liking = toggleRow(rows, 3, { ...LIKE, send })
  answer({ msg: '当前网络存在异常' })
  expect(await liking).toBe(false)
  expect(message).toHaveBeenCalledWith('当前网络存在异常')
  expect(likes()[2]).toBe('3: 10/0')
  await jest.runAllTimersAsync()
  expect(likes()).toEqual(['3: 11/1'])
})

test('accepts a count of 0 from the response', async () => {
  const { rows, send, answer, likes } = setUp(1)
  const unliking = toggleRow(rows, 1, { ...LIKE, send })
  answer({ code: 0, data: { likeNum: 0, visitClient: { likeNum: 0 } } })
  await unliking
  expect(likes()[0]).toBe('1: 0/0')
})

test.each([
  [1, '1: 11/1'],
  [0, '1: 10/0'],
])('computes the count if the response has none (liked: %s)', async (likeNum, expected) => {
  const { rows, send, answer, likes } = setUp()
  const liking = toggleRow(rows, 1, { ...LIKE, send })
  answer({ code: 0, data: { visitClient: { likeNum } } })
  await liking
  expect(likes()[0]).toBe(expected)
})

test.each([false, true])(
  'reverts a change that the server rejects (shown only after the response: %s)',
  async (waitsForAnswer) => {
    const { rows, send, answer, likes } = setUp(1)
    const unliking = toggleRow(rows, 2, { ...LIKE, waitsForResponse: waitsForAnswer, send })
    expect(likes()[1]).toBe(waitsForAnswer ? '2: 10/1' : '2: 9/0')
    answer({ code: 1, msg: '太快了' })
    expect(await unliking).toBe(false)
    expect(likes()[1]).toBe('2: 10/1')
    expect(message).toHaveBeenCalledWith('太快了')
  },
)

test('likes a row of a list within a record, and shows likes from other screens there', async () => {
  const recipe = new LoadedRecord<object>({ change() {} }, async () => undefined)
  recipe.set(toImmutable({ dish: { data: [1, 2].map((key) => ({ key, likeNum: 0 })) } }))
  const dishes = getNestedRows(recipe, ['dish', 'data'])
  await toggleRow(dishes, 2, { statePath: ['likeNum'], send: async () => ({ code: 0, msg: '', data: null }) })
  mountedLists.patchRecord({ key: 1 }, (row) => row.setIn(['likeNum'], 5))
  expect([1, 2].map((key) => dishes.getItem(key).getIn(['likeNum']))).toEqual([5, 1])
})

test('shows a like in all lists with the same content, and re-renders each of them once', () => {
  const lists = [setUp(), setUp()]
  toggleRow(lists[0].rows, 1, { ...LIKE, subject: { key: 1 }, send: lists[0].send })
  for (const { likes, change } of lists) {
    expect(likes()).toEqual(['1: 11/1', '2: 10/0', '3: 10/0'])
    expect(change).toHaveBeenCalledTimes(1)
  }
  lists[0].answer({ code: 0 })
})
