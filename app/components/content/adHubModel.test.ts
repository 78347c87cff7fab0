import { type ApiResponse, http } from '@/core/http/http'
import { adHubModel } from './adHubModel'

const get = jest.spyOn(http, 'get')
const answer = (data: unknown, code = 0) => ({ code, msg: '休息一下', data }) as ApiResponse

function createModel() {
  const model = new adHubModel()
  model.change = jest.fn()
  return model
}

test('loads the ad for a location once for all screens, and again with force', async () => {
  get.mockResolvedValue(answer({ type: 8, content: '/live' }))
  await createModel().fetch(1)
  const ad = await createModel().fetch(1)
  expect(ad?.get('content')).toBe('/live')
  expect(get).toHaveBeenCalledTimes(1)
  await createModel().fetch(1, true)
  expect(get).toHaveBeenCalledTimes(2)
})

test.each([answer(null, 1), answer(null)])('returns undefined for a location without an ad: %j', async (refusal) => {
  get.mockResolvedValue(refusal)
  const model = createModel()
  await model.fetch(4)
  expect(model.get(4)).toBeUndefined()
})
