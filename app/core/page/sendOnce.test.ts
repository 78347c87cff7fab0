/*
 * Runs the real `sendOnce` with a scripted `http.post` and a mocked dialog. `start` loads all
 * modules anew, which empties the sets and maps they keep in memory, while the one `storage`
 * object stays. Two calls of `start` in a test therefore act as two launches on one phone. Each
 * test first scripts the server's answers, then sends.
 */
import type { askForConfirmation } from '@/core/dialog/confirm'
import type { Success } from '@/core/http/http'
import { storage } from '@/platform/storage'

jest.mock('@/core/util/message')
jest.mock('@/core/dialog/confirm')

/**
 * Has no `code`, so `sendOnce` can't take it for a success.
 */
const LOST = { msg: '当前网络存在异常' }
const SAVED: Success<number> = { code: 0, msg: '', data: 7 }
const flushPromises = () => new Promise(setImmediate)

/** Simulates a start of the app on the same phone. The user's answers to the dialog are given in `answers`. */
function start(...answers: boolean[]) {
  jest.resetModules()
  // Hands the reloaded modules the same `storage` instance. `doMock` isn't hoisted, so the factory
  // can refer to the import.
  jest.doMock('@/platform/storage', () => ({ storage }))
  // Required after the reset: a static import would give an instance that the new `sendOnce`
  // doesn't use.
  const { http } = require('@/core/http/http') as typeof import('@/core/http/http')
  const { userState } = require('@/core/session/userState') as typeof import('@/core/session/userState')
  const { message } = require('@/core/util/message') as typeof import('@/core/util/message')
  const ask = jest.mocked(
    (require('@/core/dialog/confirm') as { askForConfirmation: typeof askForConfirmation }).askForConfirmation,
  )
  // Answers are used up in the order of the dialogs.
  for (const answer of answers) ask.mockResolvedValueOnce(answer)
  userState.applyEvent('login', { clientId: 5 })
  const post = jest.spyOn(http, 'post')
  const { sendOnce } = require('./sendOnce') as typeof import('./sendOnce')
  const send = (text: string) => sendOnce('/comment/writeComment', { text }, '/comment/5')
  return { http, userState, message, ask, post, send }
}

// The storage outlives `start`, so hashes left by one test would bring up the dialog in the next.
beforeEach(() => storage.removeItem('pqo_unanswered_requests'))

test('after a lost response, sends the same again only if the user agrees', async () => {
  // `false` answers the second send, which posts nothing. `true` answers the third, whose response
  // removes the hash.
  const { post, message, ask, send } = start(false, true)
  post.mockResolvedValueOnce(LOST).mockResolvedValue(SAVED)
  expect(await send('好吃')).toBeUndefined()
  expect(message).toHaveBeenLastCalledWith(expect.stringContaining('可能已经成功了'))
  expect(await send('好吃')).toBeUndefined()
  expect(post).toHaveBeenCalledTimes(1)
  expect(await send('好吃')).toBe(SAVED)
  // The server has responded, so the next comment with the same text is a new one.
  expect(await send('好吃')).toBe(SAVED)
  expect(ask).toHaveBeenCalledTimes(2)
})

test('asks also if the app was closed before the response arrived, but not another user', async () => {
  const first = start()
  // Never settles, like a request cut off by closing the app. `send` can't be awaited here.
  first.post.mockReturnValue(new Promise(() => {}))
  first.send('好吃')
  // Gives `sendOnce` time to store the hash, which it does before posting.
  await flushPromises()

  const next = start(false)
  next.post.mockResolvedValue(SAVED)
  expect(await next.send('好吃')).toBeUndefined()
  // The user's id is part of the hash, so the same text gets another one.
  next.userState.applyEvent('login', { clientId: 6 })
  expect(await next.send('好吃')).toBe(SAVED)
  expect(next.ask).toHaveBeenCalledTimes(1)
})

test.each([
  ['the server has rejected the request', { code: 1, msg: '说得太快了' }, false],
  ['the phone had no connection', LOST, true],
])('sends again without a question if %s', async (_case, response, isOffline) => {
  const { http, post, message, ask, send } = start()
  // While offline, the hash isn't recorded at all. After a rejection, it's recorded and removed
  // again.
  jest.spyOn(http, 'isOffline', 'get').mockReturnValue(isOffline)
  post.mockResolvedValueOnce(response as never).mockResolvedValue(SAVED)
  expect(await send('好吃')).toBeUndefined()
  expect(message).toHaveBeenLastCalledWith(response.msg)
  expect(await send('好吃')).toBe(SAVED)
  expect(ask).not.toHaveBeenCalled()
})

test('sends the same only once while its request is pending', async () => {
  const { post, send } = start()
  post.mockResolvedValue(SAVED)
  expect(await Promise.all([send('好吃'), send('很好吃'), send('好吃')])).toEqual([SAVED, SAVED, SAVED])
  // The first and third calls share one promise, so three sends make two posts.
  expect(post).toHaveBeenCalledTimes(2)
})
