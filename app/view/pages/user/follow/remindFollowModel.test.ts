import { createModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { remindFollowModel } from './remindFollowModel'

const get = jest.spyOn(http, 'get').mockResolvedValue({ code: 0, msg: '', data: { count: 0, data: [] } } as never)

test.each([
  ['', '/client/getFollow?clientId=88'],
  ['?isWedFollow=true&', '/client/getFollowed?clientId=88'],
  ['?isWedFollow=true&isRemindInfo=true', '/remind/getFollowRemindInfo'],
])('with "%s" at the end of the URL, the first list comes from %s', async (query, path) => {
  const model = createModel(remindFollowModel, { __url: `/remind/follow/88${query}`, __update: jest.fn() })
  await model.fetch()
  expect(get).toHaveBeenLastCalledWith(path, expect.anything())
})
