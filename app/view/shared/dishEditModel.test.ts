import { createModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { dishEditModel } from './dishEditModel'

jest.mock('@/core/util/message')

test.each([
  ['its tribe', { tribeId: 1 }, '/tribe/addDish'],
  ['its activity', { activityContentId: 3 }, '/activity/join'],
])('posts a dish only once if adding it to %s has failed', async (_target, target, path) => {
  const post = jest.spyOn(http, 'post').mockClear()
  post.mockResolvedValueOnce({ code: 0, msg: '', data: 7 }).mockResolvedValueOnce({ code: 1, msg: '休息一下' } as never)
  const model = createModel(dishEditModel, { __url: path, __update: jest.fn() })
  const dish = { title: '戚风', introduce: '成功了', image: ['/a.jpg'], parentContentId: 0 }
  expect(await model.publishDish(dish, target)).toBeUndefined()
  post.mockResolvedValue({ code: 0, msg: '', data: null })
  expect(await model.publishDish({ ...dish, introduce: '改了' }, target)).toBe(7)
  expect(post.mock.calls.map(([requested]) => requested)).toEqual(['/dish/add', path, '/dish/mod', path])
  expect(post.mock.calls[2][1]).toMatchObject({ contentId: 7, introduce: '改了' })
})
