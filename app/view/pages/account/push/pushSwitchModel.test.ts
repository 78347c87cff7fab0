import { createModel } from '@/core/framework/createClass'
import { mountedLists } from '@/core/list/mountedLists'
import { toast } from '@/platform/toast'
import { LOST_RESPONSE, mockServer, Rejection } from '@/testing/mockServer'
import { pushSwitchModel } from './pushSwitchModel'

const initialSettings = { pushSetId: 5, follow: 1, reward: 1, comment: 1, questionAnswer: 1, course: 0 }
const load = jest.fn()
const save = jest.fn()
mockServer({ '/v2/client/getPushSwitch': load, '/v2/client/setPushSwitch': save })
const createTestModel = () => createModel(pushSwitchModel, { __url: '/pushSetting', __update: jest.fn() })

test('shows changes immediately, and reverts only the one that the server rejects', async () => {
  jest.spyOn(toast, 'show').mockImplementation()
  load.mockReturnValue(initialSettings)
  save.mockReturnValueOnce(new Rejection('休息一下'))

  const model = createTestModel()
  await model.fetch()
  const saves = [model.setPush({ follow: 2 }), model.setPush({ reward: 2 }), model.setPush({ course: 1 })]
  expect(model.getPush().toJS()).toEqual({ ...initialSettings, follow: 2, reward: 2, course: 1 })
  await Promise.all(saves)
  expect(model.getPush().toJS()).toEqual({ ...initialSettings, reward: 2, course: 1 })
  expect(save.mock.calls.map(([record]) => record)).toEqual([
    { ...initialSettings, follow: 2 },
    { ...initialSettings, reward: 2 },
    { ...initialSettings, reward: 2, course: 1 },
  ])
})

test('the next save does not undo a change whose response was lost', async () => {
  const model = createTestModel()
  load.mockReturnValueOnce(initialSettings).mockReturnValueOnce(LOST_RESPONSE)
  load.mockReturnValueOnce({ ...initialSettings, follow: 2 })
  save.mockReturnValueOnce(LOST_RESPONSE)
  await model.fetch()
  await model.setPush({ follow: 2 })
  await model.setPush({ reward: 2 })
  expect(save).toHaveBeenLastCalledWith({ ...initialSettings, follow: 2, reward: 2 })
})

test('keeps a change that is made while the settings reload after a failure', async () => {
  load.mockReturnValueOnce(initialSettings).mockReturnValueOnce(new Rejection())
  const model = createTestModel()
  await model.fetch()
  await model.fetch()
  let respondLate = (_: object) => {}
  load.mockReturnValueOnce(new Promise((resolve) => (respondLate = resolve)))
  mountedLists.retryFailedLoads()
  await model.setPush({ follow: 2 })
  load.mockReturnValue({ ...initialSettings, follow: 2 })
  respondLate(initialSettings)
  await new Promise(setImmediate)
  expect(model.getPush().get('follow')).toBe(2)
})
