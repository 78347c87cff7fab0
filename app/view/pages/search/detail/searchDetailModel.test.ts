import { createModel } from '@/core/framework/createClass'
import { url } from '@/core/router/url'
import { mockServer } from '@/testing/mockServer'
import { RECIPES_TAB_INDEX, searchDetailModel } from './searchDetailModel'

const row = { contentId: 5, type: 6, clientId: 12, coverTitle: '戚风回缩' }

const server = mockServer({
  '/search/getMoreRecipe': { search: { list: { recipe: { data: [row], count: 1 } } } },
  '/search/getMoreQuestion': { search: { list: { question: { data: [row], count: 1 } } } },
})

let model: searchDetailModel
beforeEach(() => {
  server.requests.length = 0
  model = createModel(searchDetailModel, { __url: '/search/detail/x?type=question', __update: jest.fn() })
})

test('passes the keyword to a question to highlight it, and adds the author to its link', async () => {
  await model.fetch("l'or 100%")
  const question = model.getContent()?.get('data').first()
  expect(question?.toJS()).toMatchObject({ keyword: 'lor 100%', link: '/question/5?clientId=12' })
})

test('sends a request for each sort order of the recipes, and encodes the keyword twice', async () => {
  model.setIndex(RECIPES_TAB_INDEX)
  await model.fetch("l'or 100%")
  model.setRecipeIndex(1)
  await model.fetch("l'or 100%")
  const asked = server.getRequestedPaths().map((address) => url.toInfo(address).search)
  expect(asked).toEqual([{ keyword: "l'or%20100%25" }, { sort: 'dishNum', keyword: "l'or%20100%25" }])
})
