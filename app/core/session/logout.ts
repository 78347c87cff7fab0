import { tell } from '@/core/http/ask'
import { userState } from './userState'

/**
 * Resolves to whether the service has confirmed it: only then is the user logged out. One whom it had forgotten before
 * may be about to log in again, and keeps everything until then.
 */
export async function logout(request = tell('/login/logout')) {
  const isOut = await request
  if (isOut && userState.get().state !== 'ended') userState.tell('logout')
  return isOut
}
