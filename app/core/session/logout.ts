import { sendToServer } from '@/core/http/requests'
import { userState } from './userState'

/**
 * Logs the user out once the server has accepted `request`, which may also be one that deletes the account. Resolves to
 * whether it was accepted. If the session had already expired, the user's data is kept, since they may log in again.
 */
export async function logout(request = sendToServer('/login/logout')) {
  const isLoggedOut = await request
  if (isLoggedOut && userState.get().state !== 'ended') userState.applyEvent('logout')
  return isLoggedOut
}
