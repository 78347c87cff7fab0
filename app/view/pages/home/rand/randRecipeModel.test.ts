import { createModel } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { mockServer } from '@/testing/mockServer'
import { randRecipeModel } from './randRecipeModel'

const toRow = (contentId: number) => ({ contentId, type: 2, likeNum: 5, visitClient: { likeNum: 0 } })

test('applies a late response to a like to the right recipe, even if its position has changed', async () => {
  jest.spyOn(page, 'checkLogin').mockReturnValue(true)
  let respondToLike: (like: object) => void = () => {}
  const likeResponse = new Promise<object>((resolve) => {
    respondToLike = resolve
  })
  const { responses } = mockServer({ '/content/like': likeResponse })
  const model = createModel(randRecipeModel, { __url: '/rand/recipe', __update: jest.fn() })
  const fetch = (...ids: number[]) => {
    responses['/recipe/getRecipeWithRand'] = ids.map(toRow)
    return model.fetch()
  }

  await fetch(1, 2)
  const liking = model.like(1)
  await fetch(3, 1)
  respondToLike({ likeNum: 6, visitClient: { likeNum: 1 } })
  await liking
  expect(model.batch.get().get('recipes').toJS()).toMatchObject([
    { key: 3, likeNum: 5 },
    { key: 1, likeNum: 6 },
  ])
})
