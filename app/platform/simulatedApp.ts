import { origin } from './origin'
import { otherApp } from './otherApp'
import { USER_CANCELLED } from './userCancelled'

const FAILURE = '失败'

/** Another app, as far as ours can tell: it comes to the front, and the user accepts, goes back or lets it fail. */
export function simulatedApp(name: string) {
  async function ask(text: string, answers: readonly string[]) {
    const answer = await otherApp.ask(name, text, [...answers, FAILURE])
    if (!answer) throw Object.assign(new Error('用户取消'), { code: USER_CANCELLED })
    if (answer === FAILURE) throw new Error('网络异常')
    return answer
  }
  return {
    ask,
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
      otherApp.ask(name, text, [])
    },
  }
}
