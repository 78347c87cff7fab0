import { startModel } from '@/core/framework/createClass'
import { type ApiResponse, http } from '@/core/http/http'
import { page } from '@/core/page/page'
import { message } from '@/core/util/message'
import { emptyRecipe } from './recipe'
import { recipeModel } from './recipeModel'

jest.mock('@/core/util/message')

const get = jest.spyOn(http, 'get')
const post = jest.spyOn(http, 'post')
jest.spyOn(page, 'checkLogin').mockReturnValue(true)

const answer = (data?: unknown, code = 0) => ({ code, msg: '', data }) as ApiResponse<never>

/** The author's recipe is for 4 servings and takes 10 g for each. */
const recipeFor = (quantity: string) => {
  const servings = Number(quantity) || 4
  const material = [{ contentRecipeMaterialId: 1, name: '牛奶', weight: `${servings * 10}g` }]
  return answer({ recipe: { ...emptyRecipe.toJS(), contentId: 5, likeNum: 10, quantity: servings, material } })
}

const open = (url = '/recipe/5') => startModel(recipeModel, { __url: url, __update: jest.fn() })

const amountsOf = (model: recipeModel) => {
  const recipe = model.getRecipeData()
  return `${recipe.get('quantity')}: ${recipe.get('material').first()?.get('weight')}`
}

beforeEach(() => {
  get.mockReset()
  get.mockImplementation(async (_, params) => recipeFor((params as { quantity: string }).quantity))
})

test('of overlapping loads only the last one counts, and every reload asks for the servings on screen', async () => {
  const model = open()
  let answerLate!: () => void
  get.mockImplementationOnce(
    () =>
      new Promise((resolve) => {
        answerLate = () => resolve(recipeFor('8'))
      }),
  )
  const late = model.fetch('8')
  await model.fetch('12')
  answerLate()
  await late
  expect(amountsOf(model)).toBe('12: 120g')

  post.mockResolvedValueOnce(answer({ likeNum: 11, visitClient: { likeNum: 1 } }))
  await model.fetchClickLike()
  expect(amountsOf(model)).toBe('12: 120g')

  get.mockResolvedValueOnce(answer(undefined, 1))
  await model.fetch('2')
  await model.fetch()
  expect(amountsOf(model)).toBe('12: 120g')
})

test('all screens of a recipe show its amounts for the same servings', async () => {
  const model = open('/recipe/8')
  await model.fetch('12')
  const steps = open('/recipe/8/step')
  expect(amountsOf(steps)).toBe('12: 120g')
  const draw = jest.mocked(steps.__controller.__update)
  draw.mockClear()
  await model.fetch('2')
  expect(amountsOf(steps)).toBe('2: 20g')
  expect(draw).toHaveBeenCalled()
})

test('who has chosen servings reads that the network fails; a load that starts by itself is silent', async () => {
  const model = open('/recipe/9')
  get.mockImplementation(async (_path, _params, _callback, _isThrowing, isOnTap) => ({
    msg: isOnTap ? '当前网络存在异常' : '',
  }))
  await model.fetch()
  expect(message).toHaveBeenLastCalledWith('')
  await model.fetch('12')
  expect(message).toHaveBeenLastCalledWith('当前网络存在异常')
})

test('a refused like goes back to what it was; an accepted one shows what the service counts', async () => {
  const model = open('/recipe/6')
  await model.fetch()
  const likes = () => [model.getRecipeData().get('likeNum'), model.getRecipeData().getIn(['visitClient', 'likeNum'])]
  post.mockResolvedValueOnce(answer(undefined, 1))
  const liking = model.fetchClickLike()
  expect(likes()).toEqual([11, 1])
  await liking
  expect(likes()).toEqual([10, 0])

  get.mockResolvedValueOnce(answer(undefined, 1))
  post.mockResolvedValueOnce(answer({ likeNum: 15, visitClient: { likeNum: 1 } }))
  await model.fetchClickLike()
  expect(likes()).toEqual([15, 1])
})

test('an answer that lacks what the screens need changes nothing', async () => {
  const model = open('/recipe/7')
  await model.fetch()
  for (const data of [undefined, {}, { recipe: { contentId: 5 } }]) {
    get.mockResolvedValueOnce(answer(data))
    await model.fetch()
  }
  expect(amountsOf(model)).toBe('4: 40g')
})
