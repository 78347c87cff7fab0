import { createModel } from '@/core/framework/createClass'
import { type ApiResponse, http } from '@/core/http/http'
import { page } from '@/core/page/page'
import { randRecipeModel } from './randRecipeModel'

const toRow = (contentId: number) => ({ contentId, type: 2, likeNum: 5, visitClient: { likeNum: 0 } })

test('applies a late response to a like to the right recipe, even if its position has changed', async () => {
  jest.spyOn(page, 'checkLogin').mockReturnValue(true)
  const getOnTap = jest.spyOn(http, 'getOnTap')
  let respondToLike: (like: ApiResponse<object>) => void = () => {}
  const likeResponse = new Promise<ApiResponse<object>>((resolve) => {
    respondToLike = resolve
  })
  jest.spyOn(http, 'post').mockReturnValue(likeResponse as never)
  const model = createModel(randRecipeModel, { __url: '/rand/recipe', __update: jest.fn() })
  const fetch = (...ids: number[]) => {
    getOnTap.mockResolvedValueOnce({ code: 0, msg: '', data: ids.map(toRow) })
    return model.fetch()
  }

  await fetch(1, 2)
  const liking = model.like(1)
  await fetch(3, 1)
  respondToLike({ code: 0, msg: '', data: { likeNum: 6, visitClient: { likeNum: 1 } } })
  await liking
  expect(model.batch.get().get('recipes').toJS()).toMatchObject([
    { key: 3, likeNum: 5 },
    { key: 1, likeNum: 6 },
  ])
})
