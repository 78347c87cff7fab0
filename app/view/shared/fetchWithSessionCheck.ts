import type { FetchFunction } from '@/core/list/LoadedRecord'
import { createLoginRedirect } from '@/core/page/loginRedirect'
import { loginClientModel } from '@/core/session/loginClientModel'
import { message } from '@/core/util/message'

/**
 * Loads data about the logged-in user, such as their balance, from an endpoint that also responds to guests. After the
 * session has expired, such an endpoint reports no error: it responds as if the user had nothing. So this function also
 * asks the server whether the session has expired. If so, shows a message, opens the login page and resolves to
 * undefined.
 *
 *     new LoadedRecord<Wallet>(this, (get) => fetchWithSessionCheck(get, '/wallet/get'))
 */
export async function fetchWithSessionCheck<Answer>(get: FetchFunction, path: string, params?: object) {
  const openLogin = createLoginRedirect()
  const [answer, isForgotten] = await Promise.all([
    get<Answer>(path, params),
    new loginClientModel().checkSessionExpired(),
  ])
  if (!isForgotten) return answer
  message('登录已过期，请重新登录')
  openLogin(false)
}
