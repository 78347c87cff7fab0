import { createModel } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { guideServiceModel } from './guideServiceModel'

jest.mock('@/core/util/message')

test('treats the account as bound if the check fails, without changing `isBind`', async () => {
  const get = jest.spyOn(http, 'get')
  const open = (isBind: string) =>
    createModel(guideServiceModel, { __url: `/guide/service?isBind=${isBind}`, __update: jest.fn() })
  get.mockResolvedValue({ code: 1, msg: '休息一下' } as never)
  const [bound, unbound] = [open('true'), open('')]
  expect([await bound.check(), await unbound.check()]).toEqual([true, true])
  expect([bound.isBind, unbound.isBind]).toEqual([true, false])

  get.mockResolvedValue({ code: 0, msg: '', data: {} } as never)
  expect(await bound.check()).toBe(false)
  expect(bound.isBind).toBe(false)
})

test('after unbinding, the account counts as unbound even if the check that follows fails', async () => {
  jest.spyOn(http, 'getOnTap').mockResolvedValue({ code: 0, msg: '', data: null } as never)
  jest.spyOn(http, 'get').mockResolvedValue({ msg: '' } as never)
  const model = createModel(guideServiceModel, { __url: '/guide/service?isBind=true', __update: jest.fn() })
  await model.unbind()
  await model.check()
  expect(model.isBind).toBe(false)
})
