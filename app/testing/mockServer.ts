import { http } from '@/core/http/http'
import { normalizeData } from '@/core/http/normalizeData'

/** Response of a server that rejects the request. */
export class Rejection {
  constructor(
    readonly msg = '',
    readonly code = 1,
  ) {}
}

/**
 * Stands for a response that doesn't arrive: the server may have processed the request or not. Like the real client, the
 * mock returns an error message only if the request was caused by a tap.
 */
export const LOST_RESPONSE = Symbol('lost response')

// biome-ignore lint/suspicious/noExplicitAny: each endpoint has its own parameters and data
type Payload = any
type MockedResponse = ((params: Payload) => unknown) | object | string | number | boolean | symbol | null | undefined

/**
 * Mocks the server: each request gets the data for its path, or null. A path may also have a function, which gets the
 * request's parameters, and returns the data or a promise:
 *
 *     const server = mockServer({ '/note/getAll': { count: 1, data: [note] }, '/note/get': ({ noteId }) => notes[noteId] })
 *     …
 *     server.responses['/note/add'] = new Rejection('太快了')
 *     await model.addNote('少放糖')
 *     expect(server.requests).toContainEqual(['/note/add', { contentId: '5', text: '少放糖' }])
 */
export function mockServer(responses: Record<string, MockedResponse> = {}) {
  const requests: [address: string, params?: Payload][] = []
  const respond = async (isOnTap: boolean, address: string, params?: object | null) => {
    requests.push(params ? [address, params] : [address])
    const found = responses[address] ?? responses[address.split('?')[0]]
    const data = await (typeof found === 'function' ? found(params) : found)
    if (data === LOST_RESPONSE) return { msg: isOnTap ? '当前网络存在异常' : '' } as never
    if (data instanceof Rejection) return data as never
    return { code: 0, msg: '', data: normalizeData(data ?? null) } as never
  }
  jest
    .spyOn(http, 'get')
    .mockImplementation((address, params, _callback, _isThrowing, isOnTap = false) => respond(isOnTap, address, params))
  jest.spyOn(http, 'post').mockImplementation((address, body) => respond(true, address, body))
  return { responses, requests, getRequestedPaths: () => requests.map(([address]) => address) }
}
