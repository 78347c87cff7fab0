import { message } from '@/core/dialog/message'
import { startModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { dishEditModel } from './dishEditModel'

jest.mock('@/core/dialog/message')

const DISH = { title: '戚风', introduce: '成功了', image: ['/a.jpg'], parentContentId: 0, communityId: 0 }
const NO_ANSWER = { msg: '当前网络存在异常' } as never

test('a dish whose post got no answer is looked for before it is posted again, and changed where it stands', async () => {
  const post = jest.spyOn(http, 'post').mockResolvedValue(NO_ANSWER)
  const own = jest.spyOn(http, 'getOnTap').mockResolvedValue(NO_ANSWER)
  const standing = (...data: object[]) =>
    own.mockResolvedValue({ code: 0, data: { cookClient: { dish: { data } } } } as never)
  const model = startModel(dishEditModel, { __update: jest.fn() })

  expect(await model.publishDish(DISH)).toBeUndefined()
  expect(message).toHaveBeenCalledWith('当前网络存在异常')
  expect(own).not.toHaveBeenCalled()
  // Nobody knows how things stand.
  await model.publishDish(DISH)
  expect(post).toHaveBeenCalledTimes(1)

  post.mockResolvedValue({ code: 0 } as never)
  standing({ ...DISH, contentId: 8, image: ['/b.jpg'] }, { ...DISH, contentId: 7 })
  const changed = { ...DISH, introduce: '改了' }
  expect(await model.publishDish(changed)).toBe(7)
  expect(post).toHaveBeenLastCalledWith('/dish/mod', { ...changed, contentId: 7 })
  expect(await model.publishDishAndActivity({ ...DISH, activityContentId: 3 })).toEqual({ dishContentId: 7 })

  standing()
  post.mockResolvedValue({ code: 0, data: 9 } as never)
  expect(await model.publishDish(DISH)).toBe(9)
  expect(post).toHaveBeenLastCalledWith('/dish/add', DISH)
})

test('homework whose post got no answer is handed in once', async () => {
  const post = jest.spyOn(http, 'post').mockResolvedValue(NO_ANSWER)
  const standing = { cookClient: { dish: { data: [{ contentId: 7, image: ['/a.jpg'] }] } } }
  jest.spyOn(http, 'getOnTap').mockResolvedValue({ code: 0, data: standing } as never)
  const model = startModel(dishEditModel, { __update: jest.fn() })
  const homework = { introduce: '', image: ['/a.jpg'], educationCourseId: 8 }
  post.mockClear()

  expect(await model.publishDishToCourse(homework)).toBe(false)
  expect(await model.publishDishToCourse(homework)).toBe(true)
  expect(post).toHaveBeenCalledTimes(1)
})
