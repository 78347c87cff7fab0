import { createModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { dishEditModel } from './dishEditModel'

jest.mock('@/core/util/message')

test.each([
  ['its tribe', { tribeId: 1 }, '/tribe/addDish'],
  ['its activity', { activityContentId: 3 }, '/activity/join'],
])(
  'posts a dish only once if adding it to %s has failed, but doesn’t overwrite it with another one',
  async (_target, target, path) => {
    const post = jest.spyOn(http, 'post').mockClear()
    post
      .mockResolvedValueOnce({ code: 0, msg: '', data: 7 })
      .mockResolvedValueOnce({ code: 1, msg: '休息一下' } as never)
    // Each try is on a new screen: the user has closed the form meanwhile.
    const publish = (changes: object) => {
      const dish = { title: '戚风', introduce: '成功了', image: ['/a.jpg'], parentContentId: 0, ...changes }
      return createModel(dishEditModel, { __url: path, __update: jest.fn() }).publishDish(dish, target)
    }
    expect(await publish({})).toBeUndefined()
    post.mockResolvedValueOnce({ code: 0, msg: '', data: null }).mockResolvedValueOnce({ code: 1, msg: '' } as never)
    expect(await publish({ introduce: '改了' })).toBeUndefined()
    post.mockResolvedValue({ code: 0, msg: '', data: 8 })
    expect(await publish({ image: ['/b.jpg'] })).toBe(8)
    expect(post.mock.calls.map(([requested]) => requested)).toEqual([
      '/dish/add',
      path,
      '/dish/mod',
      path,
      '/dish/add',
      path,
    ])
    expect(post.mock.calls[2][1]).toMatchObject({ contentId: 7, introduce: '改了' })
  },
)
