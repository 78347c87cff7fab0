import { startModel } from '@/core/framework/createClass'
import { type ApiResponse, http } from '@/core/http/http'
import { everywhere } from '@/core/list/everywhere'
import { toast } from '@/platform/toast'
import { pushSwitchModel } from './pushSwitchModel'

const all = { pushSetId: 5, follow: 1, reward: 1, comment: 1, questionAnswer: 1, course: 0 }
const get = jest.spyOn(http, 'get')
const post = jest.spyOn(http, 'post').mockResolvedValue({ code: 0, msg: '', data: null })
const answer = (data: object) => ({ code: 0, msg: '', data }) as ApiResponse<never>
const start = () => startModel(pushSwitchModel, { __url: '/pushSetting', __update: jest.fn() })

test('switches move at once; a refused one goes back alone, and later saves do not repeat it', async () => {
  jest.spyOn(toast, 'show').mockImplementation()
  get.mockResolvedValue(answer(all))
  post.mockResolvedValueOnce({ code: 1, msg: '休息一下' })

  const model = start()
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

test('a switch whose answer was lost is not moved back by the next save', async () => {
  const model = start()
  get.mockResolvedValueOnce(answer(all)).mockResolvedValueOnce({ msg: '' } as ApiResponse<never>)
  get.mockResolvedValueOnce(answer({ ...all, follow: 2 }))
  post.mockResolvedValueOnce({ msg: '' } as ApiResponse<never>)
  await model.fetch()
  await model.setPush({ follow: 2 })
  await model.setPush({ reward: 2 })
  expect(post.mock.lastCall?.[1]).toEqual({ ...all, follow: 2, reward: 2 })
})

test('a switch stays as it was moved while the record, which had failed, loads again by itself', async () => {
  get.mockResolvedValueOnce(answer(all)).mockResolvedValueOnce({ code: 1, msg: '' })
  const model = start()
  await model.fetch()
  await model.fetch()
  let answerLate = (_: ApiResponse<never>) => {}
  get.mockImplementationOnce(() => new Promise((resolve) => (answerLate = resolve)))
  everywhere.loadFailed()
  await model.setPush({ follow: 2 })
  get.mockResolvedValue(answer({ ...all, follow: 2 }))
  answerLate(answer(all))
  await new Promise(setImmediate)
  expect(model.getPush().get('follow')).toBe(2)
})
