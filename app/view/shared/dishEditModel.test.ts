import { createModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { message } from '@/core/util/message'
import { dishEditModel } from './dishEditModel'

jest.mock('@/core/util/message')

const DISH = { title: '戚风', introduce: '成功了', image: ['/a.jpg'], parentContentId: 0, communityId: 0 }
const NO_RESPONSE = { msg: '当前网络存在异常' } as never

const post = jest.spyOn(http, 'post')
const get = jest.spyOn(http, 'getOnTap')
const getPostedPaths = () => post.mock.calls.map(([path]) => path)
/** Without a `pageSize` in the request, the server may list no dishes. */
const mockOwnDishes = (...dishes: object[]) =>
  get.mockImplementation(async (_path, params) => {
    const { pageSize = 0 } = params as { pageSize?: number }
    return { code: 0, data: { cookClient: { dish: { data: dishes.slice(0, pageSize) } } } } as never
  })
const open = () => createModel(dishEditModel, { __update: jest.fn() })

beforeEach(() => {
  jest.clearAllMocks()
  post.mockResolvedValue(NO_RESPONSE)
  get.mockResolvedValue(NO_RESPONSE)
})

test('after a lost response, updates the posted dish instead of posting it again', async () => {
  const model = open()
  expect(await model.publishDish(DISH)).toBeUndefined()
  expect(message).toHaveBeenCalledWith('当前网络存在异常')
  // The app can't find out whether the dish was posted, so it doesn't send it again.
  await model.publishDish(DISH)
  expect(getPostedPaths()).toEqual(['/dish/add'])

  post.mockResolvedValue({ code: 0 } as never)
  mockOwnDishes({ ...DISH, contentId: 8, image: ['/b.jpg'] }, { ...DISH, contentId: 7 })
  const changed = { ...DISH, introduce: '改了' }
  expect(await model.publishDish(changed)).toBe(7)
  expect(post).toHaveBeenLastCalledWith('/dish/mod', { ...changed, contentId: 7 })

  // A second form posts a dish of its own.
  post.mockResolvedValue({ code: 0, data: 9 } as never)
  expect(await open().publishDish(DISH)).toBe(9)
})

test('after a lost response, does not mistake an older wish with the same text for the new one', async () => {
  const model = open()
  const wish = { ...DISH, introduce: '新年快乐', image: [] }
  await model.publishDish(wish)
  mockOwnDishes({ ...wish, contentId: 7, createTime: '2020-01-01 00:00:00' })
  post.mockResolvedValue({ code: 0, data: 8 } as never)
  expect(await model.publishDish({ ...wish, introduce: '祝奶奶健康' })).toBe(8)
  expect(getPostedPaths()).toEqual(['/dish/add', '/dish/add'])
})

test('after a lost response, finds a wish although the server has removed the line break at its end', async () => {
  const wish = { ...DISH, introduce: '新年快乐\n', image: [] }
  mockOwnDishes({ ...wish, contentId: 7, introduce: '新年快乐' })
  expect(await open().publishDish(wish)).toBe(7)
})

test.each([null, { cookClient: {} }, { cookClient: { dish: { count: 0 } } }])(
  'after a lost response, posts the user’s first dish again if the server sends %j for no dishes',
  async (data) => {
    const model = open()
    get.mockResolvedValue({ code: 0, data } as never)
    await model.publishDish(DISH)
    post.mockResolvedValue({ code: 0, data: 7 } as never)
    expect(await model.publishDish(DISH)).toBe(7)
  },
)

test('after a lost response, finds the dish and its entry in the activity', async () => {
  const dishes = { cookClient: { dish: { data: [{ ...DISH, contentId: 7 }] } } }
  const activityComponent = { contentId: 7, activityContentId: 3, contentActivityComponentId: 70 }
  const entries = { activity: { activityClient: { data: [{ contentId: 6 }, activityComponent] } } }
  get.mockImplementation(async (path) => ({ code: 0, data: path === '/client/getDish' ? dishes : entries }) as never)
  const entry = await open().publishDishAndActivity({ ...DISH, activityContentId: 3 })
  expect(entry).toEqual({ dishContentId: 7, activityComponent })
  expect(getPostedPaths()).toEqual(['/dish/addAndJoinActivity'])
})

test('after a lost response, updates the posted homework and keeps its title', async () => {
  const model = open()
  const homework = { introduce: '', image: ['/a.jpg'], educationCourseId: 8 }
  expect(await model.publishDishToCourse(homework)).toBe(false)

  mockOwnDishes({ contentId: 7, title: '曲奇', image: ['/a.jpg'] })
  post.mockResolvedValue({ code: 0 } as never)
  expect(await model.publishDishToCourse({ ...homework, introduce: '很酥' })).toBe(true)
  expect(getPostedPaths()).toEqual(['/dish/addCourseContent', '/dish/mod'])
  expect(post.mock.lastCall?.[1]).toMatchObject({ contentId: 7, title: '曲奇', introduce: '很酥' })
})

test('after a lost response, a dish counts as added if the tribe lists it', async () => {
  const inTribe = (...ids: number[]) =>
    get.mockResolvedValue({ code: 0, data: { data: ids.map((contentId) => ({ contentId })) } } as never)
  inTribe(6)
  expect(await open().publishToTribe(7, 1)).toBe(false)
  inTribe(7, 6)
  expect(await open().publishToTribe(7, 1)).toBe(true)
  expect(getPostedPaths()).toEqual(['/tribe/addDish'])
})
