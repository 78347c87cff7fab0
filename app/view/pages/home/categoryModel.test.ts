import { createModel } from '@/core/framework/createClass'
import { mockServer } from '@/testing/mockServer'
import { categoryModel } from './categoryModel'

test('a home page without blocks has loaded, so that the recommended courses and popups follow', async () => {
  mockServer({ '/v2/index/get': { isNewbie: 0 } })
  const model = createModel(categoryModel, { __url: '/', __update: jest.fn() })
  expect(await model.fetch()).toBe(true)
  expect(model.get().size).toBe(0)
})
