import { tell } from '@/core/http/ask'
import { loginClientModel } from './loginClientModel'

/** Resolves to whether the service has confirmed it: only then is the user logged out. */
export async function logout() {
  const isOut = await tell('/login/logout')
  if (isOut) new loginClientModel().set(null)
  return isOut
}
