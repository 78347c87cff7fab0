import { message } from '@/core/dialog/message'
import { startModel } from '@/core/framework/createClass'
import { type ApiResponse, http } from '@/core/http/http'
import { page } from '@/core/page/page'
import { recipeFirstEditModel } from './recipeFirstEditModel'

jest.mock('@/core/dialog/message')

const post = jest.spyOn(http, 'post')
const open = jest.spyOn(page, 'replaceCurrent').mockResolvedValue(true)

test('a later press goes on with what failed: there is one recipe, and one editor for it', async () => {
  const controller = { __url: '/recipe/firstEdit/?activityContentId=9', __update: jest.fn() }
  const model = startModel(recipeFirstEditModel, controller)
  model.isOnTop = () => true
  const press = async (...answers: object[]) => {
    post.mockClear()
    for (const answer of answers) post.mockResolvedValueOnce(answer as ApiResponse<never>)
    await model.addNewRecipe()
    return post.mock.calls.map(([path]) => path)
  }
  const done = { code: 0, data: 5 }
  expect(await press({ code: 1, msg: '' })).toEqual(['/recipe/add'])
  expect(await press(done, { code: 1, msg: '' })).toEqual(['/recipe/add', '/recipe/mod'])
  expect(await press(done, { msg: '' })).toEqual(['/recipe/mod', '/activity/joinDraft'])
  expect(open).not.toHaveBeenCalled()

  expect(await press(done, { code: 1, msg: '活动已结束' })).toEqual(['/recipe/mod', '/activity/joinDraft'])
  expect(message).toHaveBeenLastCalledWith('活动已结束')
  expect(open.mock.calls).toEqual([['/recipe/5/edit/']])
})
