import { createModel } from '@/core/framework/createClass'
import { LOST_RESPONSE, mockServer } from '@/testing/mockServer'
import { groupbuyModel } from './groupbuyModel'

test('does not offer to join again after a payment if the group buy cannot be reloaded', async () => {
  const group = {
    contentId: 5,
    point: 30,
    isJoin: false,
    beginTime: '2000-01-01 00:00:00',
    endTime: '2999-01-01 00:00:00',
  }
  const join = jest.fn(() => {
    server.responses['/groupbuy/get'] = LOST_RESPONSE
  })
  const server = mockServer({ '/groupbuy/get': group, '/groupbuy/join': join, '/groupbuy/getAllClient': [] })
  const model = createModel(groupbuyModel, { __url: '/groupbuy/5', __update: jest.fn() })
  model.isOnTop = () => true
  await model.fetch()
  expect(await model.join(model.getData())).toBe(true)
  expect([join.mock.calls.length, model.getData().get('isJoin')]).toEqual([1, true])
  // Joining also reloads the list of members. Wait for it, since it would go on after the test.
  await model.fetchAllClient()
})
