import { createModel } from '@/core/framework/createClass'
import { mockServer, Rejection } from '@/testing/mockServer'
import { dishEditModel } from './dishEditModel'

jest.mock('@/core/util/message')

test.each([
  ['its tribe', { tribeId: 1 }, '/tribe/addDish'],
  ['its activity', { activityContentId: 3 }, '/activity/join'],
])(
  'posts a dish only once if adding it to %s has failed, but doesn’t overwrite it with another one',
  async (_target, target, path) => {
    const { requests, responses, getRequestedPaths } = mockServer({ '/dish/add': 7, [path]: new Rejection('休息一下') })
    // Each try is on a new screen: the user has closed the form meanwhile.
    const publish = (changes: object) => {
      const dish = { title: '戚风', introduce: '成功了', image: ['/a.jpg'], parentContentId: 0, ...changes }
      return createModel(dishEditModel, { __url: path, __update: jest.fn() }).publishDish(dish, target)
    }
    expect(await publish({})).toBeUndefined()
    expect(await publish({ introduce: '改了' })).toBeUndefined()
    Object.assign(responses, { '/dish/add': 8, [path]: null })
    expect(await publish({ image: ['/b.jpg'] })).toBe(8)
    expect(getRequestedPaths()).toEqual(['/dish/add', path, '/dish/mod', path, '/dish/add', path])
    expect(requests[2][1]).toMatchObject({ contentId: 7, introduce: '改了' })
  },
)
