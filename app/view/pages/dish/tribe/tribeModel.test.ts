import { createModel } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { mockServer, Rejection } from '@/testing/mockServer'
import { tribeModel } from './tribeModel'

const openPage = jest.spyOn(page, 'go').mockResolvedValue(false)
const createTribeModel = () => {
  const tribe = createModel(tribeModel, { __url: '/tribe/7', __update: jest.fn() })
  tribe.isOnTop = () => true
  return tribe
}

test('if adding a new recipe to the tribe fails, the next tap retries with the same recipe', async () => {
  const tribe = createTribeModel()
  const server = mockServer({ '/recipe/add': 55, '/tribe/addRecipe': new Rejection() })
  const tap = async () => {
    server.requests.length = 0
    await tribe.addNewRecipe()
    return server.getRequestedPaths()
  }
  expect(await tap()).toEqual(['/recipe/add', '/tribe/addRecipe'])
  expect(openPage).not.toHaveBeenCalled()
  server.responses['/tribe/addRecipe'] = null
  expect(await tap()).toEqual(['/tribe/addRecipe'])
  expect(openPage).toHaveBeenCalledWith('/recipe/55/edit/')
  expect(await tap()).toEqual(['/recipe/add', '/tribe/addRecipe'])
})

test('deletes the new recipe if the user leaves the tribe while it is being created', async () => {
  const tribe = createTribeModel()
  const { requests } = mockServer({ '/recipe/add': 55 })
  const creation = tribe.addNewRecipe()
  tribe.isOnTop = () => false
  tribe.deleteUnusedRecipe()
  await creation
  expect(requests.at(-1)).toEqual(['/recipe/del', { contentId: 55 }])
})

test('keeps a list for each tab and order, except that "school" has one order and "talent" no list', () => {
  const tribe = createTribeModel()
  const listOf = (...selection: Parameters<typeof tribe.setType>) => {
    tribe.setType(...selection)
    return tribe.getList()
  }
  const newest = listOf('dish', 'new')
  expect(listOf('dish', 'hot')).not.toBe(newest)
  expect(listOf('dish', 'new')).toBe(newest)
  expect(listOf('school', 'hot')).toBe(listOf('school', 'new'))
  expect(listOf('talent', 'hot')).toBeUndefined()
})

test.each([{}, { allPoint: { clientId: 5, totalPoint: 9 } }])(
  'accepts missing contributors and points: %j',
  async (data) => {
    mockServer({ '/tribe/getTalent': data })
    const { talent } = createTribeModel()
    await talent.fetch()
    expect(talent.get().toJS()).toEqual({
      allPoint: { totalPoint: 0 },
      monthPoint: { totalPoint: 0 },
      grandChiefs: [],
      littleChiefs: [],
      ...data,
    })
  },
)
