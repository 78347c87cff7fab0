import { createModel } from '@/core/framework/createClass'
import { mockServer } from '@/testing/mockServer'
import { remindFollowModel } from './remindFollowModel'

const { requests } = mockServer()

test.each([
  ['', '/client/getFollow?clientId=88'],
  ['?isWedFollow=true&', '/client/getFollowed?clientId=88'],
  ['?isWedFollow=true&isRemindInfo=true', '/remind/getFollowRemindInfo'],
])('with "%s" at the end of the URL, the first list comes from %s', async (query, path) => {
  const model = createModel(remindFollowModel, { __url: `/remind/follow/88${query}`, __update: jest.fn() })
  await model.fetch()
  expect(requests.at(-1)).toEqual([path, expect.anything()])
})
