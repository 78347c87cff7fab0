import { message } from '@/core/dialog/message'
import { http } from '@/core/http/http'
import { loginClientModel } from './loginClientModel'

/** Resolves to whether the service has confirmed it: only then is the user logged out. */
export async function logout() {
  const { code, msg } = await http.post('/login/logout')
  if (code === 0) new loginClientModel().set(null)
  else message(msg)
  return code === 0
}
