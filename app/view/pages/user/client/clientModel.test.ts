import { startModel } from '@/core/framework/createClass'
import { type ApiResponse, http } from '@/core/http/http'
import { loginClientModel } from '@/core/session/loginClientModel'
import { clientModel } from './clientModel'

const author = { clientId: 7, name: '小麦', isFollow: 0, followedNum: 3, point: { totalPoint: 1200, nowLevel: 3 } }
const recipe = { count: 1, data: [{ contentId: 42, type: 2 }] }
const months = {
  count: 2,
  dish: [{ date: '2019-05-01 00:00:00', dish: [{ contentId: 1 }, { contentId: 2, courseId: 5 }] }],
}

/** What the service sends; what it lacks is refused. */
let answers: Record<string, unknown>
const get = jest.spyOn(http, 'get')

beforeEach(() => {
  answers = {
    '/client/get': { recipeNum: 3, dishNum: 7, questionAndAnswerNum: 0 },
    '/client/getRecipe': { cookClient: { ...author, recipe } },
    '/client/getDishByMonthTimeline': months,
  }
  get.mockClear().mockImplementation(async (address) => {
    const data = answers[address.split('?')[0]]
    return (data ? { code: 0, msg: '', data } : { code: 1, msg: '休息一下' }) as ApiResponse<never>
  })
})

function open() {
  const model = startModel(clientModel, { __url: '/client/7', __update: jest.fn() })
  model.open(7)
  return model
}
const requests = (path: string) => get.mock.calls.filter(([address]) => address.startsWith(path)).length

test('who has more dishes than recipes is first shown with the dishes, later with what was chosen', async () => {
  const model = open()
  await model.fetch()
  expect(model.getIndex()).toBe(1)
  expect(
    model
      .getDish()
      .get('data')
      .map((dish) => dish.get('link'))
      .toJS(),
  ).toEqual(['/dish/1', '/universityDish/2'])
  await model.fetch(0)
  expect(model.getIndex()).toBe(0)
})

test('late counts leave the list that the user has chosen; a visit tells anew who the user is', async () => {
  const model = open()
  await model.fetch(0)
  expect(model.getIndex()).toBe(0)
  await model.fetch(1)
  answers['/client/getRecipe'] = { cookClient: { ...author, isFollow: 1, recipe } }
  await model.fetch()
  expect(model.getClientData().get('isFollow')).toBe(1)
})

test('a header that was refused comes with the next load, whichever list is shown', async () => {
  const model = open()
  answers['/client/getRecipe'] = undefined
  await model.fetch()
  expect(model.getClientData().isEmpty()).toBe(true)
  answers['/client/getRecipe'] = { cookClient: { ...author, recipe } }
  await model.fetch(1)
  expect(model.getClientData().toJS()).toMatchObject({ clientId: 7, totalPoint: 1200, nowLevel: 3 })
  const loads = requests('/client/getRecipe')
  await model.fetch(1)
  expect(requests('/client/getRecipe')).toBe(loads)
})

test('only authors can change their recipes', async () => {
  const editLink = async () => {
    const model = open()
    await model.fetch()
    return model.getRecipe().get('data').first()?.get('editLink')
  }
  expect(await editLink()).toBeUndefined()
  new loginClientModel().set({ clientId: 7 })
  expect(await editLink()).toBe('/recipe/42/edit')
})

test('another user finds nothing of the former one', async () => {
  const model = open()
  await model.fetch()
  model.open(8)
  expect(model.getClientData().isEmpty()).toBe(true)
  expect(model.getClientCount().get('dishNum')).toBe(0)
  expect(model.getRecipe().get('data').size + model.getDish().get('data').size).toBe(0)
  expect(model.getIndex()).toBe(0)
})
