import { settings } from '@/core/settings'
import { simulatedAppDialog } from './simulatedAppDialog'
import { USER_CANCELLED_CODE } from './userCancelled'

const FAILURE_BUTTON_TEXT = '失败'

/** Whether the app was built for the sample service, which accepts simulated logins and payments. */
const isBuiltForSampleService = !process.env.EXPO_PUBLIC_API_HOST

/**
 * Simulates another app, such as WeChat, in builds without its native module. Shows a dialog in which the user accepts,
 * cancels, or lets the request fail. In builds for a real server, all requests fail.
 */
export function createSimulatedApp(name: string) {
  async function ask(text: string, answers: readonly string[]) {
    if (!isBuiltForSampleService) throw new Error(`无法打开${name}`)
    const answer = await simulatedAppDialog.open(name, text, [...answers, FAILURE_BUTTON_TEXT])
    if (!answer) throw Object.assign(new Error('用户取消'), { code: USER_CANCELLED_CODE })
    if (answer === FAILURE_BUTTON_TEXT) throw new Error('网络异常')
    return answer
  }
  return {
    ask,
    isInstalled: async () => isBuiltForSampleService,
    /** Asks which user logs in. Resolves to the user's login code. */
    async logIn(users: readonly { name: string; code: string }[]) {
      const chosen = await ask(
        '以谁的身份登录Panquo？',
        users.map((user) => user.name),
      )
      return users.find((user) => user.name === chosen)?.code ?? ''
    },
    /**
     * Asks the user to pay. Then reports the payment to the server, as the real payment apps do, but doesn't wait for
     * the response.
     */
    async pay(orderId = '') {
      await ask('向Panquo付款', ['支付'])
      fetch(`${settings.host}/payment/${orderId}`, { method: 'POST' }).catch(console.warn)
    },
    /** Shows a text, e.g. which mini program would open. Returns at once. */
    show(text: string) {
      if (isBuiltForSampleService) simulatedAppDialog.open(name, text, [])
    },
  }
}
