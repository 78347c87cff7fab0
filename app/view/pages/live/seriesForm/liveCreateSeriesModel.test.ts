import { createModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { userState } from '@/core/session/userState'
import { liveCreateSeriesModel } from './liveCreateSeriesModel'

test('a price that differs from the saved one only in its format is not an unsaved change', async () => {
  await userState.restore()
  userState.applyResponse({ clientId: 14 })
  const series = { educationCourseId: 5, clientId: 14, price: 39.9 }
  jest.spyOn(http, 'get').mockResolvedValue({ code: 0, msg: '', data: series } as never)
  const model = createModel(liveCreateSeriesModel, { __url: '/live/create/series?contentId=5', __update: jest.fn() })
  await model.fetch()
  model.dataOnChange({ price: '39.95' })
  expect(model.draft.isKept()).toBe(true)
  model.dataOnChange({ price: '39.90' })
  expect(model.draft.isKept()).toBe(false)
})
