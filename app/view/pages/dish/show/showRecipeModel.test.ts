import { createModel } from '@/core/framework/createClass'
import { mountedLists } from '@/core/list/mountedLists'
import { mockServer } from '@/testing/mockServer'
import { showRecipeModel } from './showRecipeModel'

test('a suggested expert counts as followed after the user has followed them on their profile page', async () => {
  mockServer({ '/community/randExpertNum': [{ clientId: 7, isFollow: 0 }] })
  const model = createModel(showRecipeModel, { __url: '/show', __update: jest.fn() })
  await model.fetchRandExpertNum()
  mountedLists.patchRecord({ clientId: 7 }, (row) => row.setIn(['isFollow'], 1))
  expect(model.getRandExpert().first()?.get('isFollow')).toBe(1)
})

test.each([{}, { category: [{ categoryId: 1 }] }])('shows no cards above the feed for %j', async (data) => {
  mockServer({ '/feed/getCategory': data })
  const model = createModel(showRecipeModel, { __url: '/show', __update: jest.fn() })
  await model.fetchCategory()
  expect(model.getCategory().toJS()).toEqual([])
})
