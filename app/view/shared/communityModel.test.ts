import { createModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { communityModel } from './communityModel'

test('the recipe form and the dish form show different topics', async () => {
  const answers = { 3: '零失败', 4: '今天的早餐' }
  jest.spyOn(http, 'get').mockImplementation(async (_, params) => {
    const { isShow } = params as { isShow: 3 | 4 }
    return { code: 0, msg: '', data: { count: 1, data: [{ communityId: isShow, name: answers[isShow] }] } } as never
  })
  const open = () => createModel(communityModel, { __url: '/dish/edit', __update: jest.fn() })
  const [recipe, dish] = [open(), open()]
  await recipe.fetchLimit(3)
  await dish.fetchLimit(4)
  expect(recipe.getLimit().toJS()).toEqual([{ communityId: 3, name: '零失败' }])
  expect(dish.getLimit().toJS()).toEqual([{ communityId: 4, name: '今天的早餐' }])
})
