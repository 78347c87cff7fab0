import { startModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { message } from '@/core/util/message'
import { dishEditModel } from './dishEditModel'

jest.mock('@/core/util/message')

const DISH = { title: '戚风', introduce: '成功了', image: ['/a.jpg'], parentContentId: 0, communityId: 0 }
const NO_ANSWER = { msg: '当前网络存在异常' } as never

const post = jest.spyOn(http, 'post')
const get = jest.spyOn(http, 'getOnTap')
const posts = () => post.mock.calls.map(([path]) => path)
const standing = (...data: object[]) =>
  get.mockResolvedValue({ code: 0, data: { cookClient: { dish: { data } } } } as never)
const open = () => startModel(dishEditModel, { __update: jest.fn() })

beforeEach(() => {
  jest.clearAllMocks()
  post.mockResolvedValue(NO_ANSWER)
  get.mockResolvedValue(NO_ANSWER)
})

test('a dish whose answer was lost is posted once, and changed where it stands', async () => {
  const model = open()
  expect(await model.publishDish(DISH)).toBeUndefined()
  expect(message).toHaveBeenCalledWith('当前网络存在异常')
  // Nobody knows how things stand.
  await model.publishDish(DISH)
  expect(posts()).toEqual(['/dish/add'])

  post.mockResolvedValue({ code: 0 } as never)
  standing({ ...DISH, contentId: 8, image: ['/b.jpg'] }, { ...DISH, contentId: 7 })
  const changed = { ...DISH, introduce: '改了' }
  expect(await model.publishDish(changed)).toBe(7)
  expect(post).toHaveBeenLastCalledWith('/dish/mod', { ...changed, contentId: 7 })

  // Another form posts another dish.
  post.mockResolvedValue({ code: 0, data: 9 } as never)
  expect(await open().publishDish(DISH)).toBe(9)
})

test('a wish whose answer was lost leaves an older one in the same words as it is', async () => {
  const model = open()
  const wish = { ...DISH, introduce: '新年快乐', image: [] }
  await model.publishDish(wish)
  standing({ ...wish, contentId: 7, createTime: '2020-01-01 00:00:00' })
  post.mockResolvedValue({ code: 0, data: 8 } as never)
  expect(await model.publishDish({ ...wish, introduce: '祝奶奶健康' })).toBe(8)
  expect(posts()).toEqual(['/dish/add', '/dish/add'])
})

test('a dish that got into its activity without an answer is found with its entry', async () => {
  const dishes = { cookClient: { dish: { data: [{ ...DISH, contentId: 7 }] } } }
  const activityComponent = { contentId: 7, activityContentId: 3, contentActivityComponentId: 70 }
  const entries = { activity: { activityClient: { data: [{ contentId: 6 }, activityComponent] } } }
  get.mockImplementation(async (path) => ({ code: 0, data: path === '/client/getDish' ? dishes : entries }) as never)
  const entry = await open().publishDishAndActivity({ ...DISH, activityContentId: 3 })
  expect(entry).toEqual({ dishContentId: 7, activityComponent })
  expect(posts()).toEqual(['/dish/addAndJoinActivity'])
})

test('homework whose text was changed after a lost answer stays one, with its title', async () => {
  const model = open()
  const homework = { introduce: '', image: ['/a.jpg'], educationCourseId: 8 }
  expect(await model.publishDishToCourse(homework)).toBe(false)

  standing({ contentId: 7, title: '曲奇', image: ['/a.jpg'] })
  post.mockResolvedValue({ code: 0 } as never)
  expect(await model.publishDishToCourse({ ...homework, introduce: '很酥' })).toBe(true)
  expect(posts()).toEqual(['/dish/addCourseContent', '/dish/mod'])
  expect(post.mock.lastCall?.[1]).toMatchObject({ contentId: 7, title: '曲奇', introduce: '很酥' })
})

test('a dish is in its tribe when the tribe shows it', async () => {
  const inTribe = (...ids: number[]) =>
    get.mockResolvedValue({ code: 0, data: { data: ids.map((contentId) => ({ contentId })) } } as never)
  inTribe(6)
  expect(await open().publishToTribe(7, 1)).toBe(false)
  inTribe(7, 6)
  expect(await open().publishToTribe(7, 1)).toBe(true)
  expect(posts()).toEqual(['/tribe/addDish'])
})
