import { addModels } from '@/core/framework/createClass'
import { mockServer } from '@/testing/mockServer'
import { SigninWheelController } from './SigninWheelController'

test('offers the next check-in at midnight if the page stays open', async () => {
  jest.useFakeTimers({ now: new Date(2027, 11, 31, 23, 50) })
  mockServer({ '/sign/getClientSign': () => ({ todaySign: new Date().getFullYear() === 2027 }) })
  const controller = Object.assign(new SigninWheelController(), { __update() {}, isOnTop: () => true })
  addModels(controller)
  controller.onShow()
  await jest.advanceTimersByTimeAsync(9 * 60_000)
  expect(controller.render().signData.get('todaySign')).toBe(true)
  await jest.advanceTimersByTimeAsync(60_000)
  expect(controller.render().signData.get('todaySign')).toBe(false)
})
