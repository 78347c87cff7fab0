import { createModel } from '@/core/framework/createClass'
import { mockServer } from '@/testing/mockServer'
import { communityModel } from './communityModel'

test('the recipe form and the dish form show different topics', async () => {
  const names = { 3: '零失败', 4: '今天的早餐' }
  mockServer({
    '/community/getByLimit': ({ isShow }: { isShow: 3 | 4 }) => ({
      count: 1,
      data: [{ communityId: isShow, name: names[isShow] }],
    }),
  })
  const open = () => createModel(communityModel, { __url: '/dish/edit', __update: jest.fn() })
  const [recipe, dish] = [open(), open()]
  await recipe.fetchLimit(3)
  await dish.fetchLimit(4)
  expect(recipe.getLimit().toJS()).toEqual([{ communityId: 3, name: '零失败' }])
  expect(dish.getLimit().toJS()).toEqual([{ communityId: 4, name: '今天的早餐' }])
})
