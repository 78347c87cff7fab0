import { sendToServer } from '@/core/http/requests'
import { userState } from './userState'

/**
 * Logs the user out once the server has accepted `request`: a logout, or the deletion of the account. The app then
 * returns to the home page.
 */
export async function logout(request = sendToServer('/login/logout')) {
  const isLoggedOut = await request
  if (isLoggedOut) userState.applyEvent('logout')
  return isLoggedOut
}
