import { createModel } from '@/core/framework/createClass'
import { mockServer } from '@/testing/mockServer'
import { searchModel } from './searchModel'

test('lists products without a discount, for which the shop sends only one price', async () => {
  const data = [{ taobaoItemId: 7, zkFinalPrice: 29.9 }]
  mockServer({ '/item/getByKeyword': { count: 1, data } })
  const model = createModel(searchModel, { __url: '/searchItems', __update: jest.fn() })
  model.setValue('模具')
  await model.fetch()
  expect(model.getItemData()?.get('data').first()?.toJS()).toMatchObject({ price: '29.90', originPrice: '29.90' })
})
