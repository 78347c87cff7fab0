import { type ApiResponse, http } from '@/core/http/http'
import { delay } from '@/core/util/delay'
import { toImmutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { mountedLists } from './mountedLists'
import { PageHelper } from './PageHelper'
import { createRowStore, toggleRow } from './rows'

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
  let list = toImmutable(
    [1, 2, 3].map((key) => ({ key, likeNum: 10, visitClient: { likeNum: isLiked, rewardNum: 1 } })),
  )
  let answer!: (answer: Partial<ApiResponse>) => void
  const send = jest.fn(() => new Promise<ApiResponse>((resolve) => (answer = resolve as typeof answer)))
  const change = jest.fn()
  return {
    rows: createRowStore(
      { change },
      () => list,
      (next) => (list = next),
    ),
    send,
    change,
    answer: (given: Partial<ApiResponse>) => answer(given),
    reorder: () => (list = list.reverse()),
    likes: () =>
      list.map((row) => `${row.get('key')}: ${row.get('likeNum')}/${row.getIn(['visitClient', 'likeNum'])}`).toJS(),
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

test('applies the last tap if the user taps again during the request', async () => {
  const { rows, send, answer, likes } = setUp()
  const liking = toggleRow(rows, 1, { ...LIKE, send })
  jest.advanceTimersByTime(400)
  toggleRow(rows, 1, { ...LIKE, send })
  expect(likes()[0]).toBe('1: 10/0')
  answer({ code: 0, data: { likeNum: 15, visitClient: { likeNum: 1 } } })
  await Promise.resolve()
  expect(likes()[0]).toBe('1: 14/0')
  answer({ code: 0, data: { likeNum: 14, visitClient: { likeNum: 0 } } })
  expect(await liking).toBe(true)
  expect(send.mock.calls).toEqual([[false], [true]])
  expect(likes()[0]).toBe('1: 14/0')
})

test('after a like without a response, loads the server’s state before it sends again', async () => {
  const { rows, send, answer, likes } = setUp()
  let isReached = false
  const list = {
    ...rows,
    async fetch() {
      if (isReached) rows.setItem(rows.getItem(3).set('likeNum', 11).setIn(['visitClient', 'likeNum'], 1))
      return isReached
    },
  }
  const liking = toggleRow(list, 3, { ...LIKE, send })
  answer({ msg: '当前网络存在异常' })
  expect(await liking).toBe(false)
  expect(likes()[2]).toBe('3: 10/0')

  await jest.runAllTimersAsync()
  isReached = true
  expect(await toggleRow(list, 3, { ...LIKE, send })).toBe(true)
  expect(likes()[2]).toBe('3: 11/1')
  expect(send).toHaveBeenCalledTimes(1)
})

test.each([
  ['two taps while reloading after a like that the server didn’t receive', false, [700, 1100], 1, 2],
  ['a tap while reloading after a like that the server has saved', true, [700], 1, 1],
  ['a tap that undoes a like before its request fails', true, [400], 0, 2],
])('applies the last of several taps: %s', async (_case, hasArrived, taps, expected, requests) => {
  let likeNum = 0
  jest.spyOn(http, 'get').mockImplementation(async () => {
    await delay(1000)
    return { code: 0, msg: '', data: [{ key: 1, likeNum }] }
  })
  const send = jest.fn(async (): Promise<ApiResponse> => {
    likeNum = 1 - likeNum
    return { code: 0, msg: '', data: { likeNum } }
  })
  send.mockImplementationOnce(async () => {
    if (hasArrived) likeNum = 1
    await delay(500)
    return { msg: '当前网络存在异常' }
  })
  const list = new PageHelper({ change() {} }, '/list', (data: { key: number; likeNum: number }[]) => ({ data }))
  list.fetch()
  await jest.runAllTimersAsync()

  const tap = () => toggleRow(list, 1, { statePath: ['likeNum'], send })
  tap()
  for (const time of taps) setTimeout(tap, time)
  await jest.runAllTimersAsync()
  expect(likeNum).toBe(expected)
  expect(list.getItem(1).get('likeNum')).toBe(expected)
  expect(send).toHaveBeenCalledTimes(requests)
})

test('shows the network error again if the user taps again while offline', async () => {
  const { rows, send, answer } = setUp()
  const list = { ...rows, fetch: () => delay(1000).then(() => false) }
  const tap = () => toggleRow(list, 3, { ...LIKE, send })
  tap()
  answer({ msg: '当前网络存在异常' })
  setTimeout(tap, 500)
  await jest.runAllTimersAsync()
  expect(message).toHaveBeenCalledTimes(2)
  expect(send).toHaveBeenCalledTimes(1)
})

test('doesn’t change other lists if the reloaded list no longer has the row', async () => {
  const [{ rows, send, answer }, other] = [setUp(1), setUp(1)]
  const list = { ...rows, getItem: jest.fn(rows.getItem), fetch: async () => true }
  toggleRow(list, 1, { ...LIKE, subject: { key: 1 }, send })
  list.getItem.mockReturnValue(rows.getItem('gone'))
  answer({ msg: '当前网络存在异常' })
  await jest.runAllTimersAsync()
  expect(other.likes()[0]).toBe('1: 10/1')
})

test('likes a row with the next tap after a lost response, even if the rows can’t be reloaded', async () => {
  const { rows, likes } = setUp()
  let isLiked = false
  const send = jest.fn(async (): Promise<ApiResponse> => {
    isLiked = !isLiked
    return { code: 0, msg: '', data: { likeNum: isLiked ? 11 : 10, visitClient: { likeNum: Number(isLiked) } } }
  })
  const loseAnswer = async () => {
    await send()
    return { msg: '当前网络存在异常' }
  }
  await toggleRow(rows, 1, { ...LIKE, send: loseAnswer })
  await jest.runAllTimersAsync()
  expect(await toggleRow(rows, 1, { ...LIKE, send })).toBe(true)
  expect(likes()[0]).toBe('1: 11/1')
  expect(isLiked).toBe(true)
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

test('shows a like from another screen in a list that a model stores itself', () => {
  const { rows, change, likes } = setUp()
  mountedLists.patchRecord({ key: 2 }, (row) => row.setIn(['likeNum'], 11))
  expect(likes()).toEqual(['1: 10/0', '2: 11/0', '3: 10/0'])
  expect(change).toHaveBeenCalledTimes(1)
  expect(rows.getItem(2).get('likeNum')).toBe(11)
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
