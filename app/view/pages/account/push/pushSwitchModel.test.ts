import { createModel } from '@/core/framework/createClass'
import { type ApiResponse, http } from '@/core/http/http'
import { mountedLists } from '@/core/list/mountedLists'
import { toast } from '@/platform/toast'
import { pushSwitchModel } from './pushSwitchModel'

const initialSettings = { pushSetId: 5, follow: 1, reward: 1, comment: 1, questionAnswer: 1, course: 0 }
const get = jest.spyOn(http, 'get')
const post = jest.spyOn(http, 'post').mockResolvedValue({ code: 0, msg: '', data: null })
const createResponse = (data: object) => ({ code: 0, msg: '', data }) as ApiResponse<never>
const createTestModel = () => createModel(pushSwitchModel, { __url: '/pushSetting', __update: jest.fn() })

test('shows changes immediately, and reverts only the one that the server rejects', async () => {
  jest.spyOn(toast, 'show').mockImplementation()
  get.mockResolvedValue(createResponse(initialSettings))
  post.mockResolvedValueOnce({ code: 1, msg: '休息一下' })

  const model = createTestModel()
  await model.fetch()
  const saves = [model.setPush({ follow: 2 }), model.setPush({ reward: 2 }), model.setPush({ course: 1 })]
  expect(model.getPush().toJS()).toEqual({ ...initialSettings, follow: 2, reward: 2, course: 1 })
  await Promise.all(saves)
  expect(model.getPush().toJS()).toEqual({ ...initialSettings, reward: 2, course: 1 })
  expect(post.mock.calls.map(([, record]) => record)).toEqual([
    { ...initialSettings, follow: 2 },
    { ...initialSettings, reward: 2 },
    { ...initialSettings, reward: 2, course: 1 },
  ])
})

test('the next save does not undo a change whose response was lost', async () => {
  const model = createTestModel()
  get.mockResolvedValueOnce(createResponse(initialSettings)).mockResolvedValueOnce({ msg: '' } as ApiResponse<never>)
  get.mockResolvedValueOnce(createResponse({ ...initialSettings, follow: 2 }))
  post.mockResolvedValueOnce({ msg: '' } as ApiResponse<never>)
  await model.fetch()
  await model.setPush({ follow: 2 })
  await model.setPush({ reward: 2 })
  expect(post.mock.lastCall?.[1]).toEqual({ ...initialSettings, follow: 2, reward: 2 })
})

test('keeps a change that is made while the settings reload after a failure', async () => {
  get.mockResolvedValueOnce(createResponse(initialSettings)).mockResolvedValueOnce({ code: 1, msg: '' })
  const model = createTestModel()
  await model.fetch()
  await model.fetch()
  let answerLate = (_: ApiResponse<never>) => {}
  get.mockImplementationOnce(() => new Promise((resolve) => (answerLate = resolve)))
  mountedLists.retryFailedLoads()
  await model.setPush({ follow: 2 })
  get.mockResolvedValue(createResponse({ ...initialSettings, follow: 2 }))
  answerLate(createResponse(initialSettings))
  await new Promise(setImmediate)
  expect(model.getPush().get('follow')).toBe(2)
})
