import { sendToServer } from '@/core/http/requests'
import { userState } from './userState'

/**
 * Logs the user out after the server has confirmed the logout. Resolves to whether it did. If the session had already
 * expired, the user's data is kept: they may be about to log in again.
 */
export async function logout(request = sendToServer('/login/logout')) {
  const isOut = await request
  if (isOut && userState.get().state !== 'ended') userState.applyEvent('logout')
  return isOut
}
