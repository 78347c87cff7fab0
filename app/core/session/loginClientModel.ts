import { Models } from '@/core/framework/createClass'
import { http } from '@/core/http/http'
import type { UserRecord } from './session'
import { userState } from './userState'

export type { SessionClient, UserRecord } from './session'

/** The logged-in user. All instances share one session, which is kept when the app restarts. */
export const loginClientModel = Models.createClass({
  get: () => userState.get().client,

  /** Whether this is the id of the logged-in user. */
  isUser: (clientId?: number) => Boolean(clientId) && clientId === userState.get().client.get('clientId'),

  /** Resolves when the stored session has been read. Until then the user counts as a guest. */
  getInitPromise: userState.restore,

  /** Called after the server has accepted a login. Without a user record, logs the user out. */
  set(client?: Partial<UserRecord> | null) {
    userState.applyEvent(client?.clientId ? 'login' : 'logout', client)
  },

  /**
   * Called when a page has loaded the current record of any user. If that is the logged-in user, updates the name and
   * image in the session.
   */
  update({ clientId, name, image }: Required<Pick<UserRecord, 'clientId' | 'name' | 'image'>>) {
    userState.applyEvent('record', { clientId, name, image })
  },

  /**
   * Asks the server whether the session has expired. Needed after a response from an endpoint that doesn't report this,
   * but responds as if the user were a guest. Resolves to false if the user has closed the login page since the session
   * expired.
   */
  async checkSessionExpired() {
    if (this.get().get('clientId')) await this.fetch()
    return userState.get().state === 'ended'
  },

  async fetch(callback?: (client?: UserRecord) => void) {
    await userState.restore()
    const formerClientId = this.get().get('clientId')
    const { code, data } = await http.get<UserRecord>('/login/islogin')
    // Ignore the response if the user has logged in or out since the request was sent.
    if (code === 0 && this.get().get('clientId') === formerClientId) userState.applyResponse(data)
    callback?.(data)
  },
})
export type loginClientModel = InstanceType<typeof loginClientModel>
