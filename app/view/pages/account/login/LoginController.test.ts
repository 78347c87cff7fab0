import { loginClientModel } from '@/core/session/loginClientModel'
import { cookies } from '@/platform/cookies'
import { LoginController } from './LoginController'

test('clears the cookies only if nobody is logged in', async () => {
  const clear = jest.spyOn(cookies, 'clear').mockReturnValue(undefined)
  const controller = Object.assign(new LoginController(), { loginClientModel: new loginClientModel() })
  controller.loginClientModel.set({ clientId: 5 })
  await controller.onCreate()
  expect(clear).not.toHaveBeenCalled()
  controller.loginClientModel.set(null)
  await controller.onCreate()
  expect(clear).toHaveBeenCalledTimes(1)
})
