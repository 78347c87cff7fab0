import { startModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { toast } from '@/platform/toast'
import { pushSwitchModel } from './pushSwitchModel'

test('switches move at once; a refused one goes back alone, and later saves do not repeat it', async () => {
  jest.spyOn(toast, 'show').mockImplementation()
  const all = { pushSetId: 5, follow: 1, reward: 1, comment: 1, questionAnswer: 1, course: 0 }
  jest.spyOn(http, 'get').mockResolvedValue({ code: 0, msg: '', data: all })
  const post = jest.spyOn(http, 'post').mockResolvedValue({ code: 0, msg: '', data: null })
  post.mockResolvedValueOnce({ code: 1, msg: '休息一下' })

  const model = startModel(pushSwitchModel, { __url: '/pushSetting', __update: jest.fn() })
  await model.fetch()
  const saves = [model.setPush({ follow: 2 }), model.setPush({ reward: 2 }), model.setPush({ course: 1 })]
  expect(model.getPush().toJS()).toEqual({ ...all, follow: 2, reward: 2, course: 1 })
  await Promise.all(saves)
  expect(model.getPush().toJS()).toEqual({ ...all, reward: 2, course: 1 })
  expect(post.mock.calls.map(([, record]) => record)).toEqual([
    { ...all, follow: 2 },
    { ...all, reward: 2 },
    { ...all, reward: 2, course: 1 },
  ])
})
