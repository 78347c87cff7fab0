import { message } from '@/core/util/message'
import { network } from '@/platform/network'
import { ask, tell } from './ask'

jest.mock('@/core/util/message')
jest.spyOn(network, 'subscribe').mockReturnValue(() => {})
jest.spyOn(console, 'warn').mockImplementation()
const fetch = jest.spyOn(globalThis, 'fetch')

const NETWORK = '当前网络存在异常'
const answer = (body: object) => () => Promise.resolve(new Response(JSON.stringify(body)))
const refusal = answer({ code: 7, msg: '太快了' })
const noAnswer = () => Promise.reject(new TypeError('offline'))
const serverError = () => Promise.resolve(new Response('', { status: 502 }))

test('what nobody waits for says nothing, and comes when the network is back', async () => {
  let report = (_: string) => {}
  jest.mocked(network.subscribe).mockImplementation((listener) => {
    report = listener
    return () => {}
  })
  fetch.mockImplementation(refusal)
  expect(await ask.quietly('/a')).toBeUndefined()
  fetch.mockImplementation(noAnswer)
  const topics = ask.quietly('/a')
  await new Promise((resolve) => setTimeout(resolve, 20))
  fetch.mockImplementation(answer({ code: 0, msg: '', data: [5] }))
  report('none')
  report('wifi')
  expect(await topics).toEqual([5])
  expect(message).not.toHaveBeenCalled()
})

const calls = {
  ask: () => ask<number[]>('/a', { id: 1 }),
  'ask.onTap': () => ask.onTap<number[]>('/a', { id: 1 }),
  'ask.post': () => ask.post<number[]>('/a', { id: 1 }),
  tell: () => tell('/a', { id: 1 }),
  'tell.get': () => tell.get('/a', { id: 1 }),
}

test.each<[keyof typeof calls, string, unknown, unknown, string]>([
  ['ask', 'GET', [5], undefined, ''],
  ['ask.onTap', 'GET', [5], undefined, NETWORK],
  ['ask.post', 'POST', [5], undefined, NETWORK],
  ['tell', 'POST', true, false, NETWORK],
  ['tell.get', 'GET', true, false, NETWORK],
])('%s sends a %s and tells the user why it failed', async (name, method, success, failure, whenUnanswered) => {
  fetch.mockImplementation(answer({ code: 0, msg: '好', data: [5] }))
  expect(await calls[name]()).toEqual(success)
  expect(fetch.mock.lastCall?.[1]?.method ?? 'GET').toBe(method)
  expect(message).not.toHaveBeenCalled()

  const told: unknown[] = []
  for (const respond of [refusal, noAnswer, serverError]) {
    fetch.mockImplementation(respond)
    expect(await calls[name]()).toBe(failure)
    told.push(jest.mocked(message).mock.lastCall?.[0])
  }
  expect(told).toEqual(['太快了', whenUnanswered, whenUnanswered])
  jest.mocked(message).mockClear()
})
