import { mockServer, Rejection } from '@/testing/mockServer'
import { adHubModel } from './adHubModel'

function createModel() {
  const model = new adHubModel()
  model.change = jest.fn()
  return model
}

test('loads the ad for a location once for all screens, and again with force', async () => {
  const { requests } = mockServer({ '/adhub/get': { type: 8, content: '/live' } })
  await createModel().fetch(1)
  const ad = await createModel().fetch(1)
  expect(ad?.get('content')).toBe('/live')
  expect(requests).toHaveLength(1)
  await createModel().fetch(1, true)
  expect(requests).toHaveLength(2)
})

test.each([new Rejection(), null])('returns undefined for a location without an ad: %j', async (response) => {
  mockServer({ '/adhub/get': response })
  const model = createModel()
  await model.fetch(4)
  expect(model.get(4)).toBeUndefined()
})
