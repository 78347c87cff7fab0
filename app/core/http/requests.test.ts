import { message } from '@/core/util/message'
import { connectionMonitor } from '@/platform/connectionMonitor'
import { fetchData, sendToServer } from './requests'

jest.mock('@/core/util/message')
jest.spyOn(connectionMonitor, 'subscribe').mockReturnValue(() => {})
jest.spyOn(console, 'warn').mockImplementation()
const fetch = jest.spyOn(globalThis, 'fetch')

const NETWORK = '当前网络存在异常'
const answer = (body: object) => () => Promise.resolve(new Response(JSON.stringify(body)))
const refusal = answer({ code: 7, msg: '太快了' })
const noAnswer = () => Promise.reject(new TypeError('offline'))
const serverError = () => Promise.resolve(new Response('', { status: 502 }))

test('fetchData.quietly shows no errors, and retries when the network is back', async () => {
  let report = (_: string) => {}
  jest.mocked(connectionMonitor.subscribe).mockImplementation((listener) => {
    report = listener
    return () => {}
  })
  for (const respond of [refusal, serverError]) {
    fetch.mockImplementation(respond)
    expect(await fetchData.quietly('/a')).toBeUndefined()
  }
  fetch.mockImplementation(noAnswer)
  const topics = fetchData.quietly('/a')
  await new Promise((resolve) => setTimeout(resolve, 20))
  fetch.mockImplementation(answer({ code: 0, msg: '', data: [5] }))
  report('none')
  report('wifi')
  expect(await topics).toEqual([5])
  expect(message).not.toHaveBeenCalled()
})

test('fetchData.quietly also retries after some seconds if a response gets lost while the phone stays online', async () => {
  jest.useFakeTimers()
  jest.mocked(connectionMonitor.subscribe).mockReturnValue(() => {})
  fetch.mockImplementation(noAnswer)
  const topics = fetchData.quietly('/a')
  await jest.advanceTimersByTimeAsync(1000)
  fetch.mockImplementation(answer({ code: 0, msg: '', data: [5] }))
  await jest.advanceTimersByTimeAsync(5000)
  jest.useRealTimers()
  expect(await Promise.race([topics, 'still waiting'])).toEqual([5])
})

const calls = {
  fetchData: () => fetchData<number[]>('/a', { id: 1 }),
  'fetchData.onTap': () => fetchData.onTap<number[]>('/a', { id: 1 }),
  'fetchData.post': () => fetchData.post<number[]>('/a', { id: 1 }),
  sendToServer: () => sendToServer('/a', { id: 1 }),
  'sendToServer.get': () => sendToServer.get('/a', { id: 1 }),
}

test.each<[keyof typeof calls, string, unknown, unknown, string]>([
  ['fetchData', 'GET', [5], undefined, ''],
  ['fetchData.onTap', 'GET', [5], undefined, NETWORK],
  ['fetchData.post', 'POST', [5], undefined, NETWORK],
  ['sendToServer', 'POST', true, false, NETWORK],
  ['sendToServer.get', 'GET', true, false, NETWORK],
])('%s sends a %s request and shows the user why it failed', async (name, method, success, failure, whenUnanswered) => {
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
