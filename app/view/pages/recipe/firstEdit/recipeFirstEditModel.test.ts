import { createModel } from '@/core/framework/createClass'
import { message } from '@/core/util/message'
import { LOST_RESPONSE, mockServer, Rejection } from '@/testing/mockServer'
import { emptyRecipe } from '../recipe'
import { recipeFirstEditModel } from './recipeFirstEditModel'

jest.mock('@/core/util/message')

test('continues with the step that failed on retry, and creates only one recipe', async () => {
  const controller = { __url: '/recipe/firstEdit/?activityContentId=9', __update: jest.fn() }
  const model = createModel(recipeFirstEditModel, controller)
  const press = async (responses: Parameters<typeof mockServer>[0]) => {
    const server = mockServer(responses)
    const contentId = await model.addNewRecipe()
    return [...server.getRequestedPaths(), contentId]
  }
  const rejected = new Rejection()
  expect(await press({ '/recipe/add': rejected })).toEqual(['/recipe/add', undefined])
  expect(await press({ '/recipe/add': 5, '/recipe/mod': rejected })).toEqual(['/recipe/add', '/recipe/mod', undefined])
  const paths = ['/recipe/mod', '/activity/joinDraft']
  expect(await press({ '/activity/joinDraft': LOST_RESPONSE })).toEqual([...paths, undefined])
  expect(await press({ '/activity/joinDraft': new Rejection('活动已结束') })).toEqual([...paths, 5])
  expect(message).toHaveBeenLastCalledWith('活动已结束')
})

test('deletes a created recipe if it never gets a name', async () => {
  const server = mockServer({ '/recipe/add': 7, '/recipe/mod': new Rejection(), '/recipe/del': new Rejection() })
  const model = createModel(recipeFirstEditModel, { __url: '/recipe/firstEdit', __update: jest.fn() })
  await model.addNewRecipe()
  model.close()
  expect(server.getRequestedPaths()).toEqual(['/recipe/add', '/recipe/mod', '/recipe/del'])
})

test('restores the input until the recipe is saved, even if the user has left the form', async () => {
  const start = () => createModel(recipeFirstEditModel, { __url: '/recipe/firstEdit', __update: jest.fn() })
  mockServer({ '/recipe/add': 5 })
  const former = start()
  former.recipeDataOnChange({ title: '戚风' })
  former.close()
  const model = start()
  expect(model.getRecipeData().get('title')).toBe('戚风')
  await model.addNewRecipe()
  expect(start().getRecipeData()).toBe(emptyRecipe)
})
