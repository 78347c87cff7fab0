import { loginClientModel } from '@/core/session/loginClientModel'
import { cookies } from '@/platform/cookies'
import { LoginController } from './LoginController'

test('clears the cookies only if nobody is logged in', async () => {
  const clear = jest.spyOn(cookies, 'clear').mockReturnValue(undefined)
  const [controller, session] = [new LoginController(), new loginClientModel()]
  session.set({ clientId: 5 })
  await controller.onCreate()
  expect(clear).not.toHaveBeenCalled()
  session.set(null)
  await controller.onCreate()
  expect(clear).toHaveBeenCalledTimes(1)
})
