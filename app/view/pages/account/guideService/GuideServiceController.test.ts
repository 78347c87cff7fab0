import { AppState } from 'react-native'
import { createModels } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import { GuideServiceController } from './GuideServiceController'

test('notices that the user has bound the account in WeChat when they return from there', async () => {
  const addListener = jest.spyOn(AppState, 'addEventListener')
  let weixinBindId: number | undefined
  jest.spyOn(http, 'get').mockImplementation(async (path) => {
    const data = path === '/weixin/getByBindWx' ? { data: { weixinBindId } } : { qrCodeUrl: 'a' }
    return { code: 0, msg: '', data: data as never }
  })
  const controller = Object.assign(new GuideServiceController(), { __update() {}, isOnTop: () => true })
  createModels(controller)
  controller.initialize()
  controller.onShow()
  await new Promise(setImmediate)
  expect(controller.render().isBind).toBe(false)

  weixinBindId = 5
  for (const [, listener] of addListener.mock.calls) listener('active')
  await new Promise(setImmediate)
  expect(controller.render().isBind).toBe(true)
})
