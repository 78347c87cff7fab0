import { message } from '@/core/dialog/message'
import { http } from '@/core/http/http'
import { loginClientModel } from './loginClientModel'

/** The user is logged out once the service has confirmed it: `next` runs only then. */
export async function logout(next?: () => void) {
  const { code, msg } = await http.post('/login/logout')
  if (code !== 0) return message(msg)
  new loginClientModel().set(null)
  next?.()
}
