import { createModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { mountedLists } from '@/core/list/mountedLists'
import { showRecipeModel } from './showRecipeModel'

test('a suggested expert counts as followed after the user has followed them on their profile page', async () => {
  jest.spyOn(http, 'get').mockResolvedValue({ code: 0, msg: '', data: [{ clientId: 7, isFollow: 0 }] } as never)
  const model = createModel(showRecipeModel, { __url: '/show', __update: jest.fn() })
  await model.fetchRandExpertNum()
  mountedLists.patchRecord({ clientId: 7 }, (row) => row.setIn(['isFollow'], 1))
  expect(model.getRandExpert().first()?.get('isFollow')).toBe(1)
})

test.each([{}, { category: [{ categoryId: 1 }] }])('shows no cards above the feed for %j', async (data) => {
  jest.spyOn(http, 'get').mockResolvedValue({ code: 0, msg: '', data } as never)
  const model = createModel(showRecipeModel, { __url: '/show', __update: jest.fn() })
  await model.fetchCategory()
  expect(model.getCategory().toJS()).toEqual([])
})
