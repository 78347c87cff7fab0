import { sendToServer } from '@/core/http/requests'
import { userState } from './userState'

/**
 * Waits for the server to confirm the logout, and resolves to whether it did. Only then is the user logged out. If the
 * session had already expired, the user's data is kept: they may be about to log in again.
 */
export async function logout(request = sendToServer('/login/logout')) {
  const isOut = await request
  if (isOut && userState.get().state !== 'ended') userState.applyEvent('logout')
  return isOut
}
