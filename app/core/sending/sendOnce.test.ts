import { askForConfirmation, showNotice } from '@/core/dialog/confirm'
import { ApiErrorCode } from '@/core/errors/apiErrorCode'
import type { ApiResponse } from '@/core/http/http'
import { userState } from '@/core/session/userState'
import { format, SERVER_TIME_FORMAT } from '@/core/util/dates'
import { message } from '@/core/util/message'
import { syncServerTime } from '@/core/util/serverTime'
import { storage } from '@/platform/storage'
import { discardDraftIfSent, type RecordTimeCheck, sendOnce } from './sendOnce'
import { drafts } from './useDraft'

jest.mock('@/core/util/message')
jest.mock('@/core/dialog/confirm')

/**
 * Mocks a server that stores comments. `losses` tells what happens to each request: it's "answered", "stored" without a
 * response, or "lost" on its way to the server.
 */
function setUp(...losses: ('stored' | 'lost' | 'answered')[]) {
  const comments: string[] = []
  let isReachable = true
  const send = (text: string) => async () => {
    const loss = losses.shift()
    if (loss !== 'lost') comments.push(text)
    return (loss === 'answered' ? { code: 0, msg: '', data: comments.length } : { msg: 'lost' }) as ApiResponse<number>
  }
  const find = async (_isNew: RecordTimeCheck, text: string) =>
    isReachable ? comments.indexOf(text) + 1 || null : undefined
  return {
    comments,
    cut: (isCut: boolean) => (isReachable = !isCut),
    post: (text: string, others = {}) =>
      sendOnce('comment', { content: text, send: send(text), find, ...others }).then((sent) => sent?.data),
  }
}

test('counts content as sent if the server has saved it, though the response was lost', async () => {
  const { comments, post } = setUp('stored')
  expect(await post('好吃')).toBe(1)
  expect(comments).toEqual(['好吃'])
})

test('sends the same content only once while its request is pending, even if another text follows', async () => {
  const { comments, post } = setUp('answered', 'answered', 'answered')
  expect(await Promise.all([post('好吃'), post('很好吃'), post('好吃')])).toEqual([1, 2, 1])
  expect(comments).toEqual(['好吃', '很好吃'])
})

test('waits for the previous request before it sends an edited text, and updates the saved one if it can be edited', async () => {
  const first = setUp('lost', 'answered')
  expect(await Promise.all([first.post('好吃'), first.post('很好吃')])).toEqual([undefined, 1])
  expect(first.comments).toEqual(['很好吃'])

  const second = setUp('answered')
  const revise = jest.fn(async () => true)
  expect(await Promise.all([second.post('好吃'), second.post('很好吃', { revise })])).toEqual([1, 1])
  expect([second.comments, revise.mock.calls]).toEqual([['好吃'], [[1]]])

  const { comments, post, cut } = setUp('stored', 'answered')
  cut(true)
  expect(await Promise.all([post('好吃'), post('很好吃')])).toEqual([undefined, undefined])
  cut(false)
  expect(await post('好吃')).toBe(1)
  expect(comments).toEqual(['好吃'])
})

test('sends content again only if the server can tell that it wasn’t saved', async () => {
  const { comments, post, cut } = setUp('lost', 'answered')
  cut(true)
  expect(await post('好吃')).toBeUndefined()
  expect(message).toHaveBeenLastCalledWith('lost')
  expect(await post('好吃')).toBeUndefined()
  expect(comments).toEqual([])
  cut(false)
  expect(await post('好吃')).toBe(1)
})

test('checks a request without a response again after the next login if the session had expired', async () => {
  const { comments, post, cut } = setUp('stored')
  cut(true)
  await post('好吃')
  cut(false)
  const refuse = async () => ({ code: ApiErrorCode.LOGIN_REQUIRED, msg: '' })
  await post('很好吃', { isKept: true, find: async () => null, send: refuse })
  expect(await post('好吃')).toBe(1)
  expect(comments).toEqual(['好吃'])
})

test('before sending an edited text, tells the user that the earlier one was saved, or updates it if it can be edited', async () => {
  const first = setUp('stored', 'answered')
  first.cut(true)
  await first.post('好吃', { title: '好吃' })
  first.cut(false)
  drafts.set('comment', '好吃')
  const reload = jest.fn()
  expect(await first.post('很好吃', { reload })).toBeUndefined()
  expect(reload).toHaveBeenCalled()
  expect(drafts.get('comment', '')).toBe('')
  expect(showNotice).toHaveBeenCalledWith(expect.stringContaining('“好吃”已经发送成功'))
  expect(first.comments).toEqual(['好吃'])
  expect(await first.post('很好吃')).toBe(2)

  const second = setUp('stored')
  second.cut(true)
  await second.post('好吃')
  second.cut(false)
  const revise = jest.fn().mockResolvedValueOnce(false).mockResolvedValueOnce(true)
  expect(await second.post('很好吃', { revise })).toBeUndefined()
  expect(await second.post('很好吃', { revise })).toBe(1)
  expect(second.comments).toEqual(['好吃'])
})

test('does not cut a long title within an emoji when it tells that a text was saved', async () => {
  const { post, cut } = setUp('stored')
  cut(true)
  await post('好吃', { title: `${'吃'.repeat(39)}🍞🍞` })
  cut(false)
  await post('很好吃')
  expect(showNotice).toHaveBeenLastCalledWith(expect.stringContaining(`“${'吃'.repeat(39)}…”`))
})

test('after a payment without a response, tells the user where to check it, and asks before paying again', async () => {
  const { comments, post } = setUp('lost', 'answered')
  const foundIn = '兑换记录'
  expect(await post('烤箱', { foundIn })).toBeUndefined()
  expect(showNotice).toHaveBeenLastCalledWith(expect.stringContaining('“兑换记录”'))
  for (const agrees of [false, true]) {
    jest.mocked(askForConfirmation).mockResolvedValueOnce(agrees)
    await post('烤箱', { foundIn })
    expect(comments).toHaveLength(Number(agrees))
  }
  expect(askForConfirmation).toHaveBeenCalledTimes(2)
})

test('if the follow-up step has failed, the next try updates the saved content and repeats only that step', async () => {
  const { comments, post } = setUp('answered')
  const complete = jest.fn().mockResolvedValueOnce(false).mockResolvedValueOnce(false).mockResolvedValue(true)
  const revise = jest.fn().mockResolvedValue(true)
  expect(await post('好吃', { complete, revise })).toBeUndefined()
  expect(await post('很好吃', { complete, revise })).toBeUndefined()
  expect(await post('很好吃', { complete, revise })).toBe(1)
  expect(comments).toEqual(['好吃'])
  expect(revise).toHaveBeenCalledTimes(1)
  expect(complete).toHaveBeenCalledTimes(3)
})

test('reloads the screen after a lost response if no request can tell whether the content was saved', async () => {
  const { comments, post } = setUp('stored', 'answered')
  const reload = jest.fn()
  expect(await post('好吃', { find: undefined, reload })).toBeUndefined()
  expect(reload).toHaveBeenCalledTimes(1)
  expect(await post('好吃', { find: undefined, reload })).toBe(2)
  expect(comments).toHaveLength(2)
})

test.each([0, -3, 3])(
  'ignores older records with the same text, with the phone’s clock %d hours ahead',
  async (hours) => {
    jest.useFakeTimers()
    const phone = Date.now()
    const service = phone - hours * 3_600_000
    syncServerTime(new Response('', { headers: { date: new Date(service).toUTCString() } }))
    const rows = [-60_000]
    const find = async (isNew: RecordTimeCheck) =>
      rows.findIndex((age) => isNew(format(new Date(service + age), SERVER_TIME_FORMAT))) + 1 || null
    const send = jest.fn().mockResolvedValue({ msg: '' })
    const post = async () => (await sendOnce('thanks', { content: '谢谢', send, find }))?.data
    expect(await post()).toBeUndefined()
    // The first request reaches the server only after the second one was sent.
    jest.advanceTimersByTime(20_000)
    send.mockImplementation(async () => {
      rows.push(0)
      return { msg: '' }
    })
    expect(await post()).toBe(2)
    jest.useRealTimers()
  },
)

describe('a draft whose request got no response, when its editor opens again', () => {
  const logIn = (clientId: number) => userState.applyEvent('login', { clientId })
  const find = jest.fn<Promise<true | undefined>, []>()
  const check = () => discardDraftIfSent('comment', find)
  const getOffered = () => drafts.get('comment', '')

  beforeEach(async () => {
    logIn(5)
    drafts.set('comment', '好吃')
    find.mockResolvedValueOnce(undefined)
    await sendOnce('comment', { content: '好吃', title: '好吃', send: async () => ({ msg: 'lost' }), find })
    expect(getOffered()).toBe('好吃')
  })

  test('discards the draft if the server has saved the text, even if others have logged in meanwhile', async () => {
    logIn(6)
    userState.applyEvent('logout')
    logIn(5)
    find.mockResolvedValueOnce(true)
    await check()
    expect(getOffered()).toBe('')
  })

  test('keeps an edited draft, which then updates the saved text', async () => {
    drafts.set('comment', '很好吃')
    find.mockResolvedValue(true)
    await check()
    const [send, revise] = [jest.fn(), jest.fn(async () => true)]
    await sendOnce('comment', { content: '很好吃', send, find, revise })
    expect([send.mock.calls.length, revise.mock.calls.length]).toEqual([0, 1])
  })

  test('stops waiting for a slow server, and discards the draft when the response arrives', async () => {
    let answer = (_found: true) => {}
    find.mockReturnValueOnce(
      new Promise((resolve) => {
        answer = resolve
      }),
    )
    jest.useFakeTimers()
    const checking = check()
    await jest.advanceTimersByTimeAsync(2000)
    await checking
    jest.useRealTimers()
    expect(getOffered()).toBe('好吃')
    answer(true)
    await new Promise(setImmediate)
    expect(getOffered()).toBe('')
  })
})

describe('after the app was closed before the response arrived', () => {
  const never = () => new Promise<never>(() => {})
  /** Simulates a restart of the app on the same phone. */
  function start() {
    jest.resetModules()
    jest.doMock('@/platform/storage', () => ({ storage }))
    const { drafts } = require('./useDraft') as typeof import('./useDraft')
    const confirm = require('@/core/dialog/confirm') as jest.Mocked<typeof import('@/core/dialog/confirm')>
    const session = require('@/core/session/userState') as typeof import('@/core/session/userState')
    return { ...(require('./sendOnce') as typeof import('./sendOnce')), ...session, drafts, confirm }
  }
  const turn = () => new Promise(setImmediate)

  test.each([
    ['discards the draft if the server has saved the text', '好吃', ''],
    ['keeps the draft if the server has not received the text', '还没到', '还没到'],
  ])('%s', async (_case, words, offered) => {
    const find = async (_isNew: RecordTimeCheck, text: string) => text === '好吃' || null
    await storage.setItem('client_info', JSON.stringify({ clientId: 5 }))
    const first = start()
    await first.userState.restore()
    first.sendOnce<unknown, string>('comment', { content: words, title: words, isKept: true, send: never, find })
    await turn()
    const next = start()
    next.drafts.set('comment', words)
    await next.discardDraftIfSent('comment', find)
    expect(next.drafts.get('comment', '')).toBe(offered)
    const send = jest.fn(async () => ({ code: 0, msg: '', data: true }) as const)
    await next.sendOnce<unknown, string>('comment', { content: words, isKept: true, send, find })
    expect(send).toHaveBeenCalledTimes(1)
    await turn()
    expect(await storage.getItem('pqo_unanswered')).toBeNull()
  })

  test('returns the order if the server has saved it, or else asks before paying again', async () => {
    const orders: number[] = []
    const exchange = { content: 70, foundIn: '兑换记录', find: async () => orders[0] ?? null }
    start().sendOnce('exchange 5', { ...exchange, send: never })
    await turn()
    const send = jest.fn(never)
    const next = start()
    next.confirm.askForConfirmation.mockResolvedValue(false)
    expect(await next.sendOnce('exchange 5', { ...exchange, send })).toBeUndefined()
    expect(next.confirm.askForConfirmation).toHaveBeenCalledTimes(1)
    orders.push(71)
    expect((await start().sendOnce('exchange 5', { ...exchange, send }))?.data).toBe(71)
    expect(send).not.toHaveBeenCalled()
  })
})
