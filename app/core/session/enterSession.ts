import { loginClientModel } from './loginClientModel'

/**
 * For a login that is answered with the user's id alone: takes the whole record into the session, or the id
 * when the record cannot be had. Resolves to whether somebody is logged in.
 */
export async function enterSession(clientId: number) {
  const session = new loginClientModel()
  await session.fetch()
  if (Number(session.get().get('clientId')) !== Number(clientId)) session.set({ clientId })
  return Boolean(Number(clientId))
}
