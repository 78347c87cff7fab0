import { createModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { collectSearchModel } from './collectSearchModel'

test.each([
  ['a recipe list of another user on its public page, not on the one for its owner', 1, 15, '/collection/5'],
  ['an answer on its own page', 2, 7, '/answer/5'],
])('opens %s', async (_, index, type, link) => {
  const rows = { count: 1, data: [{ contentId: 5, type }] }
  const list = { recipe: rows, collection: rows, question: rows, article: rows }
  jest.spyOn(http, 'get').mockResolvedValue({ code: 0, msg: '', data: { list } } as never)
  const model = createModel(collectSearchModel, { __url: '/searchCollect', __update: jest.fn() })
  model.setValue('戚风')
  await model.fetch(index)
  expect(model.getContent()?.get('data').first()?.get('link')).toBe(link)
})
