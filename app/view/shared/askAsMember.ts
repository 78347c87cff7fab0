import type { Ask } from '@/core/list/LoadedRecord'
import { loginPage } from '@/core/page/loginPage'
import { loginClientModel } from '@/core/session/loginClientModel'
import { message } from '@/core/util/message'

/**
 * Asks for what the service refuses to nobody, though it tells what the member can spend or has earned: a stranger has
 * nothing. Whose session has ended reads that instead, and gets to the login page:
 *
 *     new LoadedRecord<Wallet>(this, (get) => askAsMember(get, '/wallet/get'))
 */
export async function askAsMember<Answer>(get: Ask, path: string, params?: object) {
  const leadToLogin = loginPage.forRequest()
  const [answer, isForgotten] = await Promise.all([get<Answer>(path, params), new loginClientModel().isForgotten()])
  if (!isForgotten) return answer
  message('登录已过期，请重新登录')
  leadToLogin(false)
}
