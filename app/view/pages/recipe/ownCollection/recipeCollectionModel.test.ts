import { createModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { recipeCollectionModel } from './recipeCollectionModel'

jest.mock('@/core/util/message')

test('keeps the new name of a renamed list, even if the list can’t be reloaded', async () => {
  const collection = { contentId: 5, title: '早餐', introduce: '', component: { count: 0, data: [] } }
  const get = jest.spyOn(http, 'get').mockResolvedValue({ code: 0, msg: '', data: { collection } } as never)
  jest.spyOn(http, 'post').mockResolvedValue({ code: 0, msg: '', data: null })
  const model = createModel(recipeCollectionModel, { __url: '/collection/5/recipe', __update: jest.fn() })
  await model.fetch()
  get.mockResolvedValue({ msg: '' } as never)
  const menu = { title: '早午餐', introduce: '十点以后' }
  expect(await model.modMenu(menu)).toBe(true)
  expect(model.getInfo().toJS()).toMatchObject(menu)
})

test('removed recipes, but not those selected meanwhile, disappear even if the list cannot be reloaded', async () => {
  const component = { count: 2, data: [1, 2].map((contentId) => ({ contentId, type: 2 })) }
  const get = jest.spyOn(http, 'get')
  get.mockResolvedValueOnce({ code: 0, msg: '', data: { collection: { contentId: 5, component } } } as never)
  get.mockResolvedValue({ msg: '' } as never)
  jest.spyOn(http, 'post').mockResolvedValue({ code: 0, msg: '', data: null })
  const model = createModel(recipeCollectionModel, { __url: '/collection/5/recipe', __update: jest.fn() })
  await model.fetch()
  model.changeEditState()
  model.select(1)
  const removal = model.delete()
  model.select(2)
  await removal
  const rows = model.get().get('data')
  expect(rows.map((row) => row.get('contentId')).toArray()).toEqual([2])
})
