import { appEventBus, appEvents } from './appEvents'
import type { SessionClient } from './session'
import { userState } from './userState'

type Listener = (client: SessionClient) => void

const getClientId = () => userState.get().client.get('clientId')

/** Tells who is logged in, and reports logins and logouts. */
export const loginState = {
  /**
   * Whether a user is logged in. Waits until the stored session has been read, so it's also correct during the app's
   * start.
   */
  async checkLogin() {
    await userState.restore()
    return Boolean(getClientId())
  },
  getClientId,
  on: (listener: Listener) => appEventBus.on(appEvents.LOGIN_STATE_CHANGE, listener),
  off: (listener: Listener) => appEventBus.off(appEvents.LOGIN_STATE_CHANGE, listener),
  trigger: (client: SessionClient) => appEventBus.trigger(appEvents.LOGIN_STATE_CHANGE, client),
}
