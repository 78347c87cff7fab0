import AsyncStorage from '@react-native-async-storage/async-storage'
import { AppState } from 'react-native'
import { deviceUtil } from '@/core/device/deviceUtil'
import { analyseModule } from '@/core/errors/analyseModule'
import { API_HOST, API_HOST_1 } from '@/core/router/hosts'
import { connectionMonitor } from '@/platform/connectionMonitor'
import { HttpClient } from './http'

const fetch = jest.fn<Promise<Response>, [string, RequestInit]>()
const TOKEN = 'csrfToken=[0-9a-f]+'
const BASE = '_android=true&uuid=device&timestamp=1000&'

const json = (body: unknown) => new Response(JSON.stringify(body))
const success = (data: unknown = null) => json({ code: 0, msg: '', data })

/**
 * Mocks the server: all requests get this response, except those that check whether an API host is available. These
 * succeed.
 */
const mockResponse = (respond: () => Response | Promise<Response>) =>
  fetch.mockImplementation(async (address) => (address.includes('getAllTask') ? success() : respond()))

const lastRequest = () => fetch.mock.lastCall as [string, RequestInit]

beforeEach(async () => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(fetch as typeof globalThis.fetch)
  await AsyncStorage.clear()
  await AsyncStorage.setItem('pqo_uuid_for_login', 'device')
  jest.spyOn(deviceUtil, 'getVersion').mockReturnValue('1.2.3')
  jest.spyOn(Date, 'now').mockReturnValue(1000)
  jest.spyOn(console, 'warn').mockImplementation()
  mockResponse(() => success())
})
afterEach(() => jest.restoreAllMocks())

test('GET requests go to the current API host, with their own and the base parameters and the token', async () => {
  await new HttpClient().get('https://elsewhere.test/recipe/get?id=1&from=a', { id: 2, ids: [2, 10] })
  const [address, options] = lastRequest()
  expect(address).toMatch(
    new RegExp(`^${API_HOST}/recipe/get\\?id=2&from=a&ids\\[0\\]=2&ids\\[1\\]=10&${BASE}${TOKEN}$`),
  )
  expect(options).toMatchObject({ credentials: 'include', headers: { 'user-agent': 'PQOApp/1.2.3./android' } })
})

test.each([
  ['/recipe/add?draft=1', `${API_HOST}/recipe/add?draft=1&${BASE}`],
  ['https://upload.test/add', `https://upload.test/add?${BASE}`],
])('a POST request to %s has the base parameters in its URL and its body', async (path, address) => {
  await new HttpClient().post(path, { title: '糖', uuid: 'own' })
  expect(lastRequest()[0]).toBe(address)
  expect(lastRequest()[1].body).toMatch(new RegExp(`^_android=true&uuid=own&timestamp=1000&title=%E7%B3%96&${TOKEN}$`))
})

test.each<[string, () => Response | Promise<Response>, object, object]>([
  ['an error code', () => json({ code: 7, msg: '太快了' }), { msg: '太快了', code: 7 }, { msg: '太快了', code: 7 }],
  ['an HTTP error', () => new Response('', { status: 502 }), { msg: '', code: 20001 }, { msg: '', code: 20001 }],
  ['a body that is not JSON', () => new Response('<html>'), { msg: '', code: 20001 }, { msg: '', code: 20001 }],
  ['an empty body', () => json(null), { msg: '', code: 1 }, { msg: '' }],
  ['no response', () => Promise.reject(new TypeError('offline')), { msg: '', code: 1 }, { msg: '' }],
])(
  'after %s, calls the callback with the failure, and resolves to the failure or throws an error',
  async (_name, respond, told, resolved) => {
    mockResponse(respond)
    const http = new HttpClient()
    const callback = jest.fn()
    expect(await http.get('/a', callback)).toEqual(resolved)
    expect(callback.mock.calls).toEqual([[told]])
    await expect(http.post('/a', {}, undefined, true)).rejects.toThrow()
    expect(String(jest.mocked(console.warn).mock.calls)).not.toContain('csrfToken')
  },
)

test('adds a default message to errors without one, unless they open a page; accepts codes as strings', async () => {
  const http = new HttpClient()
  const ask = async (body: object) => {
    mockResponse(() => json(body))
    return http.post('/comment/writeComment')
  }
  expect(await ask({ code: 7, msg: null })).toEqual({ code: 7, msg: '操作失败，请稍后重试' })
  expect(await ask({ msg: '' })).toEqual({ code: 1, msg: '操作失败，请稍后重试' })
  expect(await ask({ code: '10001', msg: '' })).toEqual({ code: 10001, msg: '' })
  expect(await ask({ code: '0', msg: '', data: 5 })).toEqual({ code: 0, msg: '', data: 5 })
})

test('removes null from the objects and arrays of a response', async () => {
  mockResponse(() => success({ rows: [null, { id: 1, author: null }], note: null }))
  const { data } = await new HttpClient().get('/a')
  expect(data).toStrictEqual({ rows: [{ id: 1 }] })
})

test('converts numbers that arrive as strings, but no texts, codes or ids that a number can’t hold', async () => {
  const numbers = { id: '7', likeNum: '0', price: '9.90', isFollow: '1', hasVoted: true, haveUsed: '2', courseId: '-3' }
  const texts = {
    title: '2024',
    name: '1',
    phone: '13900001001',
    partnerid: '1900000109',
    pictureCodeId: '0042',
    orderId: '4200001234567890123',
    type: 'video',
    price: '',
  }
  mockResponse(() => success({ rows: [{ ...numbers, recipe: texts }] }))
  const { data } = await new HttpClient().get('/a')
  const converted = { id: 7, likeNum: 0, price: 9.9, isFollow: 1, hasVoted: true, haveUsed: 2, courseId: -3 }
  expect(data).toStrictEqual({ rows: [{ ...converted, recipe: texts }] })
})

test('a page of a list has an empty array if the server sends null because there are no rows', async () => {
  mockResponse(() => success({ comment: { count: 12, data: null } }))
  const { data } = await new HttpClient().get('/a')
  expect(data).toStrictEqual({ comment: { count: 12, data: [] } })
})

test('a successful response without data has null, because callers take undefined for a failed request', async () => {
  mockResponse(() => json({ code: 0 }))
  expect((await new HttpClient().post('/login/isRegister')).data).toBeNull()
})

test('requests fail after 15 seconds without a response', async () => {
  const timeout = jest.spyOn(AbortSignal, 'timeout')
  const http = new HttpClient()
  await http.start()
  timeout.mockReturnValue(AbortSignal.abort())
  fetch.mockImplementation(
    (_address, { signal }) => new Promise((_, reject) => signal?.aborted && reject(signal.reason)),
  )
  expect(await http.get('/a')).toEqual({ msg: '' })
  expect(await http.post('/a')).toEqual({ msg: '当前网络存在异常' })
  expect(timeout).toHaveBeenLastCalledWith(15_000)
})

test('throws errors with the message and the code of the server', async () => {
  mockResponse(() => json({ code: 7, msg: '太快了' }))
  const error = { name: 'BUSINESS', message: '太快了', code: 7 }
  await expect(new HttpClient().get('/a', {}, undefined, true)).rejects.toMatchObject(error)
})

test('uses the second API host while the first one is down', async () => {
  const track = jest.spyOn(analyseModule, 'trackEventWithMap')
  let isDown = true
  fetch.mockImplementation(async (address) =>
    isDown && address.startsWith(`${API_HOST}/`) ? new Response('', { status: 500 }) : success(),
  )
  const http = new HttpClient()
  await http.start()
  expect(http.getHost()).toBe(API_HOST_1)
  expect(await AsyncStorage.getItem('pqo_api_host')).toBe(API_HOST_1)
  expect(track.mock.calls).toEqual([['change_host_api', { host: API_HOST_1 }]])

  isDown = false
  const restarted = new HttpClient()
  await restarted.start()
  expect(restarted.getHost()).toBe(API_HOST)
})

test('ignores a stored API host that this version of the app does not use', async () => {
  await AsyncStorage.setItem('pqo_api_host', 'https://former.example.org/api')
  fetch.mockRejectedValue(new TypeError('connection refused'))
  const http = new HttpClient()
  await http.start()
  expect(http.getHost()).toBe(API_HOST)
})

describe('when the first API host goes down', () => {
  /**
   * Starts a client, and then lets all requests to the first host fail. `hostsOf` returns the URLs of the requests to a
   * path.
   */
  async function startAndBreakFirstHost(state = 'wifi') {
    jest.spyOn(connectionMonitor, 'subscribe').mockImplementation((listener) => {
      listener(state)
      return () => {}
    })
    const http = new HttpClient()
    await http.start()
    fetch.mockClear()
    fetch.mockImplementation(async (address) => {
      if (address.startsWith(`${API_HOST}/`)) throw new TypeError('connection refused')
      return success('from the second')
    })
    const hostsOf = (path: string) =>
      fetch.mock.calls.map(([address]) => address.split('?')[0]).filter((address) => address.endsWith(path))
    return { http, hostsOf }
  }

  test('repeats GET requests on the second host', async () => {
    const { http, hostsOf } = await startAndBreakFirstHost()
    const answers = await Promise.all([http.get('/a'), http.get('/a')])
    expect(answers.map(({ data }) => data)).toEqual(['from the second', 'from the second'])
    expect(hostsOf('getAllTask')).toHaveLength(2)
    expect(hostsOf('/a')).toEqual([API_HOST, API_HOST, API_HOST_1, API_HOST_1].map((host) => `${host}/a`))
  })

  test('does not repeat POST requests, but sends the next ones to the second host', async () => {
    const { http, hostsOf } = await startAndBreakFirstHost()
    expect(await http.post('/a')).toEqual({ msg: '当前网络存在异常' })
    await http._checkApi()
    expect(await http.post('/a')).toMatchObject({ data: 'from the second' })
    expect(hostsOf('/a')).toEqual([`${API_HOST}/a`, `${API_HOST_1}/a`])
  })

  test('does not look for another host while the phone is offline', async () => {
    const { http, hostsOf } = await startAndBreakFirstHost('none')
    expect(await http.get('/a')).toEqual({ msg: '' })
    expect([hostsOf('/a').length, hostsOf('getAllTask').length]).toEqual([1, 0])
  })
})

test.each([
  ['while the app is in the background', ['interrupt', 'comeBack']],
  ['in the background, but reports as failed only when the user is back', ['comeBack', 'interrupt']],
] as const)('repeats a GET request that the phone interrupts %s', async (_when, events) => {
  const listen = jest.spyOn(AppState, 'addEventListener')
  const http = new HttpClient()
  await http.start()
  const phone = {
    interrupt() {},
    comeBack() {
      AppState.currentState = 'active'
      for (const [, listener] of listen.mock.calls) listener('active')
    },
  }
  mockResponse(() => new Promise((_, reject) => (phone.interrupt = () => reject(new TypeError('connection aborted')))))
  const loading = http.get('/a')
  await new Promise(setImmediate)
  AppState.currentState = 'background'
  mockResponse(() => success('content'))
  for (const event of events) {
    phone[event]()
    await new Promise(setImmediate)
  }
  expect(await loading).toMatchObject({ data: 'content' })
})

test('sends requests even if the device id and the app version cannot be read', async () => {
  jest.spyOn(AsyncStorage, 'getItem').mockRejectedValue(new Error('full'))
  jest.spyOn(deviceUtil, 'getVersion').mockRejectedValue(new Error('no module'))
  const write = jest.spyOn(AsyncStorage, 'setItem').mockClear()
  expect(await new HttpClient().get('/a')).toMatchObject({ code: 0 })
  expect(lastRequest()[0]).toMatch(/uuid=[0-9a-f-]{36}&/)
  expect(lastRequest()[1].headers).toEqual({ 'user-agent': 'PQOApp/./android' })
  expect(write).not.toHaveBeenCalled()
})
