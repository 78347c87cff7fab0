import { createModel } from '@/core/framework/createClass'
import { type ApiResponse, http } from '@/core/http/http'
import { message } from '@/core/util/message'
import { emptyRecipe } from '../recipe'
import { recipeFirstEditModel } from './recipeFirstEditModel'

jest.mock('@/core/util/message')

const post = jest.spyOn(http, 'post')

test('continues with the step that failed on retry, and creates only one recipe', async () => {
  const controller = { __url: '/recipe/firstEdit/?activityContentId=9', __update: jest.fn() }
  const model = createModel(recipeFirstEditModel, controller)
  const press = async (...answers: object[]) => {
    post.mockClear()
    for (const answer of answers) post.mockResolvedValueOnce(answer as ApiResponse<never>)
    const contentId = await model.addNewRecipe()
    return [...post.mock.calls.map(([path]) => path), contentId]
  }
  const done = { code: 0, data: 5 }
  expect(await press({ code: 1, msg: '' })).toEqual(['/recipe/add', undefined])
  expect(await press(done, { code: 1, msg: '' })).toEqual(['/recipe/add', '/recipe/mod', undefined])
  expect(await press(done, { msg: '' })).toEqual(['/recipe/mod', '/activity/joinDraft', undefined])
  expect(await press(done, { code: 1, msg: '活动已结束' })).toEqual(['/recipe/mod', '/activity/joinDraft', 5])
  expect(message).toHaveBeenLastCalledWith('活动已结束')
})

test('deletes a created recipe if it never gets a name', async () => {
  post.mockReset()
  post
    .mockResolvedValueOnce({ code: 0, msg: '', data: 7 })
    .mockResolvedValue({ code: 1, msg: '' } as ApiResponse<never>)
  const model = createModel(recipeFirstEditModel, { __url: '/recipe/firstEdit', __update: jest.fn() })
  await model.addNewRecipe()
  model.close()
  expect(post.mock.calls.map(([path]) => path)).toEqual(['/recipe/add', '/recipe/mod', '/recipe/del'])
})

test('restores the input until the recipe is saved, even if the user has left the form', async () => {
  const start = () => createModel(recipeFirstEditModel, { __url: '/recipe/firstEdit', __update: jest.fn() })
  post.mockResolvedValue({ code: 0, msg: '', data: 5 as never })
  const former = start()
  former.recipeDataOnChange({ title: '戚风' })
  former.close()
  const model = start()
  expect(model.getRecipeData().get('title')).toBe('戚风')
  await model.addNewRecipe()
  expect(start().getRecipeData()).toBe(emptyRecipe)
})
