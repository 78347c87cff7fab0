import { createModel } from '@/core/framework/createClass'
import { loginClientModel } from '@/core/session/loginClientModel'
import { mockServer, Rejection } from '@/testing/mockServer'
import { clientModel } from './clientModel'

const author = { clientId: 7, name: '小麦', isFollow: 0, followedNum: 3, point: { totalPoint: 1200, nowLevel: 3 } }
const recipe = { count: 1, data: [{ contentId: 42, type: 2 }] }
const months = {
  count: 2,
  dish: [{ date: '2019-05-01 00:00:00', dish: [{ contentId: 1 }, { contentId: 2, courseId: 5 }] }],
}

const { responses, getRequestedPaths } = mockServer()

beforeEach(() => {
  Object.assign(responses, {
    '/client/get': { recipeNum: 3, dishNum: 7, questionAndAnswerNum: 0 },
    '/client/getRecipe': { cookClient: { ...author, recipe } },
    '/client/getDishByMonthTimeline': months,
  })
})

function open() {
  const model = createModel(clientModel, { __url: '/client/7', __update: jest.fn() })
  model.switchUser(7)
  return model
}
const countRequests = (path: string) => getRequestedPaths().filter((address) => address.startsWith(path)).length

test('opens on the dishes if there are more of them than recipes, but keeps a list that the user selects', async () => {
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

test('opens on the dishes if the server leaves out the number of recipes because there are none', async () => {
  responses['/client/get'] = { dishNum: 7 }
  const model = open()
  await model.fetch()
  expect(model.getIndex()).toBe(1)
})

test('keeps the selected list when the counts arrive, and reloads the profile on each visit', async () => {
  const model = open()
  await model.fetch(0)
  expect(model.getIndex()).toBe(0)
  await model.fetch(1)
  responses['/client/getRecipe'] = { cookClient: { ...author, isFollow: 1, recipe } }
  await model.fetch()
  expect(model.getClientData().get('isFollow')).toBe(1)
})

test('loads the profile again after a failure, even if the dishes are selected', async () => {
  const model = open()
  responses['/client/getRecipe'] = new Rejection()
  await model.fetch()
  expect(model.getClientData().isEmpty()).toBe(true)
  responses['/client/getRecipe'] = { cookClient: { ...author, recipe } }
  await model.fetch(1)
  expect(model.getClientData().toJS()).toMatchObject({ clientId: 7, totalPoint: 1200, nowLevel: 3 })
  const loads = countRequests('/client/getRecipe')
  await model.fetch(1)
  expect(countRequests('/client/getRecipe')).toBe(loads)
})

test('keeps the number of recipes if the response after the last one has no list', async () => {
  const model = open()
  await model.fetch(0)
  responses['/client/getRecipe'] = { cookClient: author }
  await model.getRecipe().get('fetchNext')?.()
  expect(model.getRecipe().toJS()).toMatchObject({ count: 1, hasMore: false })
})

test('adds an edit link only to recipes of the logged-in user', async () => {
  const editLink = async () => {
    const model = open()
    await model.fetch()
    return model.getRecipe().get('data').first()?.get('editLink')
  }
  expect(await editLink()).toBeUndefined()
  new loginClientModel().set({ clientId: 7 })
  expect(await editLink()).toBe('/recipe/42/edit')
})

test('discards all data when another profile is opened', async () => {
  const model = open()
  await model.fetch()
  model.switchUser(8)
  expect(model.getClientData().isEmpty()).toBe(true)
  expect(model.getClientCount().get('dishNum')).toBe(0)
  expect(model.getRecipe().get('data').size + model.getDish().get('data').size).toBe(0)
  expect(model.getIndex()).toBe(0)
})
