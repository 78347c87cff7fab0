import { Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import type { SessionFields } from './session'
import { userState } from './userState'

export type { SessionClient, SessionFields } from './session'

/** The logged-in user. All instances share one session, which outlives the run of the app. */
export const loginClientModel = Models.createClass({
  get: () => userState.get().client,

  /** Whether that is who is logged in. The service writes some ids as texts. */
  isUser: (clientId?: number | string) =>
    Boolean(clientId) && Number(clientId) === Number(userState.get().client.get('clientId')),

  /** Settles when the stored session has been read: until then everybody is a guest. */
  getInitPromise: userState.restore,

  /** Logs in whom the service has let in. Without a record the user is logged out. */
  set(client?: Partial<SessionFields> | null) {
    userState.tell(Number(client?.clientId) ? 'login' : 'logout', client)
  },

  /** For a page that has a fresher record of some member. It shows everywhere if that is the user, and logs nobody in. */
  update({ clientId, name, image }: Required<Pick<SessionFields, 'clientId' | 'name' | 'image'>>) {
    userState.tell('record', { clientId, name, image })
  },

  /** The session has ended, and nobody has logged in or declined to since. */
  hasExpired: () => userState.get().state === 'ended',

  /** Asks the service, which takes whom it has forgotten for a stranger. */
  async isForgotten() {
    if (Number(this.get().get('clientId'))) await this.fetch()
    return this.hasExpired()
  },

  async fetch(callback?: (client?: SessionFields) => void) {
    await userState.restore()
    const asker = this.get().get('clientId')
    const formerEnds = userState.getEnds()
    const { code, data } = await http.get<SessionFields>('/login/islogin')
    // Somebody may have logged in while the answer was on its way: also the same member, whom it knows nothing of then.
    const isCurrent = Number(data?.clientId) || userState.getEnds() === formerEnds
    if (code === 0 && isCurrent && this.get().get('clientId') === asker) userState.tellAnswer(data)
    callback?.(data)
  },
})
export type loginClientModel = InstanceType<typeof loginClientModel>
