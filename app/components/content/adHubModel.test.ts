import { type ApiResponse, http } from '@/core/http/http'
import { adHubModel } from './adHubModel'

const get = jest.spyOn(http, 'get')
const answer = (data: unknown, code = 0) => ({ code, msg: '休息一下', data }) as ApiResponse

function createModel() {
  const model = new adHubModel()
  model.change = jest.fn()
  return model
}

test('a place is asked for once for all screens, or again by force', async () => {
  get.mockResolvedValue(answer({ type: 8, content: '/live' }))
  await createModel().fetch(1)
  const ad = await createModel().fetch(1)
  expect(ad?.get('content')).toBe('/live')
  expect(get).toHaveBeenCalledTimes(1)
  await createModel().fetch(1, true)
  expect(get).toHaveBeenCalledTimes(2)
})

test.each([answer(null, 1), answer(null)])('a place without an ad stays empty: %j', async (refusal) => {
  get.mockResolvedValue(refusal)
  const model = createModel()
  await model.fetch(4)
  expect(model.get(4)).toBeUndefined()
})
