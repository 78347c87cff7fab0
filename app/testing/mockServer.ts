import { http } from '@/core/http/http'

/** Response to a request that the server rejects. Without a code, it stands for a lost response. */
export class Failure {
  constructor(
    readonly msg = '',
    readonly code?: number,
  ) {}
}

/**
 * Answers all requests of a test with the data for their path, or with null:
 *
 *     const server = mockServer({ '/note/getAll': { count: 1, data: [note] } })
 *     …
 *     server.data['/note/add'] = new Failure('太快了', 1)
 *     await model.addNote('少放糖')
 *     expect(server.requests).toContainEqual(['/note/add', { contentId: '5', text: '少放糖' }])
 */
export function mockServer(data: Record<string, unknown>) {
  const requests: [address: string, params?: object][] = []
  const respond = async (address: string, params?: object) => {
    requests.push(params ? [address, params] : [address])
    const answer = data[address] ?? data[address.split('?')[0]] ?? null
    return (answer instanceof Failure ? answer : { code: 0, msg: '', data: answer }) as never
  }
  jest.spyOn(http, 'get').mockImplementation(respond as never)
  jest.spyOn(http, 'post').mockImplementation(respond as never)
  return { data, requests }
}
