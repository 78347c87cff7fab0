import { loginClientModel } from './loginClientModel'

/**
 * Completes a login whose response only contains the user's id: loads the user record into the session, or stores only
 * the id if that fails. Resolves to true if the id is valid.
 */
export async function loadUserAfterLogin(responseData: number) {
  // The server may send the id as a string. `normalizeData` only converts fields of objects.
  const clientId = Number(responseData)
  const session = new loginClientModel()
  await session.fetch()
  if (session.get().get('clientId') !== clientId) session.set({ clientId })
  return Boolean(clientId)
}
