import { createModel } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
import { LOST_RESPONSE, mockServer, Rejection } from '@/testing/mockServer'
import { emptyRecipe } from './recipe'
import { recipeModel } from './recipeModel'

jest.mock('@/core/util/message')

jest.spyOn(page, 'checkLogin').mockReturnValue(true)

/** Returns the recipe with the amounts for a number of servings, by default 4. One serving has 10 g of milk. */
const getRecipe = jest.fn(({ quantity }: { quantity?: string }): unknown => {
  const servings = Number(quantity) || 4
  const material = [{ contentRecipeMaterialId: 1, name: '牛奶', weight: `${servings * 10}g` }]
  return { recipe: { ...emptyRecipe.toJS(), contentId: 5, likeNum: 10, quantity: servings, material } }
})
const server = mockServer({ '/recipe/get': getRecipe })

const startRecipeModel = (url = '/recipe/5') => createModel(recipeModel, { __url: url, __update: jest.fn() })

const getAmounts = (model: recipeModel) => {
  const recipe = model.getRecipeData()
  return `${recipe.get('quantity')}: ${recipe.get('material').first()?.get('weight')}`
}

test('ignores responses to outdated requests, and reloads the amounts for the servings on screen', async () => {
  const model = startRecipeModel()
  let respondLate!: () => void
  getRecipe.mockImplementationOnce(
    (params) =>
      new Promise((resolve) => {
        respondLate = () => resolve(getRecipe(params))
      }),
  )
  const late = model.fetch('8')
  await model.fetch('12')
  respondLate()
  await late
  expect(getAmounts(model)).toBe('12: 120g')

  server.responses['/recipe/like'] = { likeNum: 11, visitClient: { likeNum: 1 } }
  await model.fetchClickLike()
  expect(getAmounts(model)).toBe('12: 120g')

  getRecipe.mockReturnValueOnce(new Rejection())
  await model.fetch('2')
  await model.fetch()
  expect(getAmounts(model)).toBe('12: 120g')
})

test('shows the amounts for the same number of servings on all screens of a recipe', async () => {
  const model = startRecipeModel('/recipe/8')
  await model.fetch('12')
  const steps = startRecipeModel('/recipe/8/step')
  expect(getAmounts(steps)).toBe('12: 120g')
  const draw = jest.mocked(steps.__controller.__update)
  draw.mockClear()
  await model.fetch('2')
  expect(getAmounts(steps)).toBe('2: 20g')
  expect(draw).toHaveBeenCalled()
})

test('shows the number of servings that the user has chosen, even if the server still sends the author’s', async () => {
  const model = startRecipeModel('/recipe/10')
  getRecipe.mockReturnValueOnce({ recipe: { ...emptyRecipe.toJS(), contentId: 10, quantity: 4 } })
  await model.fetch('12')
  expect(model.getRecipeData().get('quantity')).toBe(12)
})

test('shows network errors when the user has chosen servings, but not when the recipe loads by itself', async () => {
  const model = startRecipeModel('/recipe/9')
  getRecipe.mockReturnValueOnce(LOST_RESPONSE).mockReturnValueOnce(LOST_RESPONSE)
  await model.fetch()
  expect(message).toHaveBeenLastCalledWith('')
  await model.fetch('12')
  expect(message).toHaveBeenLastCalledWith('当前网络存在异常')
})

test('reverts a like that the server refuses, and shows the count that the server returns', async () => {
  const model = startRecipeModel('/recipe/6')
  await model.fetch()
  const likes = () => [model.getRecipeData().get('likeNum'), model.getRecipeData().getIn(['visitClient', 'likeNum'])]
  server.responses['/recipe/like'] = new Rejection()
  const liking = model.fetchClickLike()
  expect(likes()).toEqual([11, 1])
  await liking
  expect(likes()).toEqual([10, 0])

  getRecipe.mockReturnValueOnce(new Rejection())
  server.responses['/recipe/like'] = { likeNum: 15, visitClient: { likeNum: 1 } }
  await model.fetchClickLike()
  expect(likes()).toEqual([15, 1])
})

test('opens a recipe if the server sends null for the lists that are empty', async () => {
  const model = startRecipeModel('/recipe/11')
  const recipe = { contentId: 11, clientId: 12, title: '戚风', step: null, dish: null, rewardRecipeClient: null }
  getRecipe.mockReturnValueOnce({ recipe })
  await model.fetch()
  expect(model.getRecipeData().get('title')).toBe('戚风')
})

test('ignores responses without the data that the screens need', async () => {
  const model = startRecipeModel('/recipe/7')
  await model.fetch()
  for (const data of [undefined, {}, { recipe: { contentId: 5 } }]) {
    getRecipe.mockReturnValueOnce(data)
    await model.fetch()
  }
  expect(getAmounts(model)).toBe('4: 40g')
})
