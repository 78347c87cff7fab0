import { createModel } from '@/core/framework/createClass'
import { FetchModels } from './FetchModels'
import { type ApiResponse, http } from './http'

jest.spyOn(console, 'warn').mockImplementation()
const fetch = jest.spyOn(globalThis, 'fetch')
const mockResponse = (body: Partial<ApiResponse>) =>
  fetch.mockImplementation(async () => new Response(JSON.stringify(body)))

const Model = FetchModels.createClass({
  read() {
    return this.fetchGet<number[]>('/a', { id: 1 })
  },
  write() {
    return this.fetchPost<number[]>('/a', { id: 1 })
  },
})

test.each(['read', 'write'] as const)('a model can %s data, and rejects with the server’s error', async (name) => {
  mockResponse({ code: 0, msg: '', data: [5] })
  await http.start()
  const model = createModel(Model, { __update: jest.fn() })
  expect(await model[name]()).toEqual([5])
  expect(fetch.mock.lastCall?.[1]?.method).toBe(name === 'write' ? 'POST' : undefined)

  mockResponse({ code: 1, msg: '太快了' })
  await expect(model[name]()).rejects.toMatchObject({ name: 'BUSINESS', message: '太快了', code: 1 })
  fetch.mockRejectedValue(new TypeError('offline'))
  await expect(model[name]()).rejects.toThrow()
})
