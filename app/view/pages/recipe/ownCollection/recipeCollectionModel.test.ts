import { createModel } from '@/core/framework/createClass'
import { LOST_RESPONSE, mockServer } from '@/testing/mockServer'
import { recipeCollectionModel } from './recipeCollectionModel'

jest.mock('@/core/util/message')

test('keeps the new name of a renamed list, even if the list can’t be reloaded', async () => {
  const collection = { contentId: 5, title: '早餐', introduce: '', component: { count: 0, data: [] } }
  const { responses } = mockServer({ '/collection/getComponent': { collection } })
  const model = createModel(recipeCollectionModel, { __url: '/collection/5/recipe', __update: jest.fn() })
  await model.fetch()
  responses['/collection/getComponent'] = LOST_RESPONSE
  const menu = { title: '早午餐', introduce: '十点以后' }
  expect(await model.modMenu(menu)).toBe(true)
  expect(model.getInfo().toJS()).toMatchObject(menu)
})

test('removed recipes, but not those selected meanwhile, disappear even if the list cannot be reloaded', async () => {
  const component = { count: 2, data: [1, 2].map((contentId) => ({ contentId, type: 2 })) }
  const { responses } = mockServer({ '/collection/getComponent': { collection: { contentId: 5, component } } })
  const model = createModel(recipeCollectionModel, { __url: '/collection/5/recipe', __update: jest.fn() })
  await model.fetch()
  responses['/collection/getComponent'] = LOST_RESPONSE
  model.changeEditState()
  model.select(1)
  const removal = model.delete()
  model.select(2)
  await removal
  const rows = model.get().get('data')
  expect(rows.map((row) => row.get('contentId')).toArray()).toEqual([2])
})
