import { createModel } from '@/core/framework/createClass'
import { mockServer } from '@/testing/mockServer'
import { recommendMasterModel } from './recommendMasterModel'

test('the list also ends if the server leaves out the empty list of posts, but still sends ads', async () => {
  const data = { count: 12, adLink: [{ adLinkId: 1, item: [] }] }
  mockServer({ '/recommend/getContent': data })
  const model = createModel(recommendMasterModel, { __url: '/showMaster/recommend', __update: jest.fn() })
  expect(await model.fetch()).toBe(true)
  expect(model.getData().get('hasMore')).toBe(false)
})
