import { origin } from './origin'
import { otherApp } from './otherApp'
import { USER_CANCELLED } from './userCancelled'

const FAILURE = '失败'

/** Only the sample service takes part: with a real one nobody would have paid. */
const isSimulated = !process.env.EXPO_PUBLIC_API_HOST

/**
 * Stands in for another app whose native module is missing: a dialog in which the user accepts, goes back or lets it fail.
 * In builds for a real server the other app counts as not installed.
 */
export function simulatedApp(name: string) {
  async function ask(text: string, answers: readonly string[]) {
    if (!isSimulated) throw new Error(`无法打开${name}`)
    const answer = await otherApp.ask(name, text, [...answers, FAILURE])
    if (!answer) throw Object.assign(new Error('用户取消'), { code: USER_CANCELLED })
    if (answer === FAILURE) throw new Error('网络异常')
    return answer
  }
  return {
    ask,
    isInstalled: async () => isSimulated,
    /** Resolves to the code of the user who logs in. */
    async logIn(users: readonly { name: string; code: string }[]) {
      const chosen = await ask(
        '以谁的身份登录Panquo？',
        users.map((user) => user.name),
      )
      return users.find((user) => user.name === chosen)?.code ?? ''
    },
    /** Like the real apps, it tells the service itself what has been paid, and ours doesn't wait for that. */
    async pay(orderId = '') {
      await ask('向Panquo付款', ['支付'])
      fetch(`${origin}/payment/${orderId}`, { method: 'POST' }).catch(console.warn)
    },
    /** Shows something that nobody waits for. */
    show(text: string) {
      if (isSimulated) otherApp.ask(name, text, [])
    },
  }
}
