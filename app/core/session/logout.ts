import { sendToServer } from '@/core/http/requests'
import { userState } from './userState'

/**
 * Logs the user out once the server has accepted `request`: a logout, or the deletion of the account. If the session
 * has already expired, keeps the user's data, since they may log in again.
 */
export async function logout(request = sendToServer('/login/logout')) {
  const isLoggedOut = await request
  if (isLoggedOut && userState.get().state !== 'ended') userState.applyEvent('logout')
  return isLoggedOut
}
