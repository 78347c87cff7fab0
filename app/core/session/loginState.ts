import { appEventBus, appEvents } from './appEvents'
import type { SessionClient } from './session'
import { userState } from './userState'

type Listener = (client: SessionClient) => void

const getClientId = () => userState.get().client.get('clientId')

/** The session for code that is no page. */
export const loginState = {
  /** Waits for the stored session, so that its answer holds at start-up too. */
  async checkLogin() {
    await userState.restore()
    return Boolean(Number(getClientId()))
  },
  getClientId,
  on: (listener: Listener) => appEventBus.on(appEvents.LOGIN_STATE_CHANGE, listener),
  off: (listener: Listener) => appEventBus.off(appEvents.LOGIN_STATE_CHANGE, listener),
  trigger: (client: SessionClient) => appEventBus.trigger(appEvents.LOGIN_STATE_CHANGE, client),
}
