import { createModel } from '@/core/framework/createClass'
import { LOST_RESPONSE, mockServer, Rejection } from '@/testing/mockServer'
import { guideServiceModel } from './guideServiceModel'

jest.mock('@/core/util/message')

test('treats the account as bound if the check fails, without changing `isBind`', async () => {
  const { responses } = mockServer({ '/weixin/getByBindWx': new Rejection('休息一下') })
  const open = (isBind: string) =>
    createModel(guideServiceModel, { __url: `/guide/service?isBind=${isBind}`, __update: jest.fn() })
  const [bound, unbound] = [open('true'), open('')]
  expect([await bound.check(), await unbound.check()]).toEqual([true, true])
  expect([bound.isBind, unbound.isBind]).toEqual([true, false])

  responses['/weixin/getByBindWx'] = {}
  expect(await bound.check()).toBe(false)
  expect(bound.isBind).toBe(false)
})

test('after unbinding, the account counts as unbound even if the check that follows fails', async () => {
  mockServer({ '/weixin/getByBindWx': LOST_RESPONSE })
  const model = createModel(guideServiceModel, { __url: '/guide/service?isBind=true', __update: jest.fn() })
  await model.unbind()
  await model.check()
  expect(model.isBind).toBe(false)
})
