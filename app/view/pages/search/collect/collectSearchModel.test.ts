import { createModel } from '@/core/framework/createClass'
import { mockServer } from '@/testing/mockServer'
import { collectSearchModel } from './collectSearchModel'

test.each([
  ['a recipe list of another user on its public page, not on the one for its owner', 1, 15, '/collection/5'],
  ['an answer on its own page', 2, 7, '/answer/5'],
])('opens %s', async (_, index, type, link) => {
  const rows = { count: 1, data: [{ contentId: 5, type }] }
  mockServer({
    '/client/searchCollectCollection': { list: { collection: rows } },
    '/client/searchCollectQuestion': { list: { question: rows } },
  })
  const model = createModel(collectSearchModel, { __url: '/searchCollect', __update: jest.fn() })
  model.setValue('戚风')
  await model.fetch(index)
  expect(model.getContent()?.get('data').first()?.get('link')).toBe(link)
})
