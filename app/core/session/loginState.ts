import { appEventBus, appEvents } from './appEvents'
import { loginClientModel, type SessionClient } from './loginClientModel'

const model = new loginClientModel()

type Listener = (client: SessionClient) => void

/** The session for code that is no page. */
export const loginState = {
  /** Waits for the stored session, so that its answer holds at start-up too. */
  async checkLogin() {
    await model.getInitPromise()
    return Boolean(Number(model.get().get('clientId')))
  },
  getClientId: () => model.get().get('clientId'),
  on: (listener: Listener) => appEventBus.on(appEvents.LOGIN_STATE_CHANGE, listener),
  off: (listener: Listener) => appEventBus.off(appEvents.LOGIN_STATE_CHANGE, listener),
  trigger: (client: SessionClient) => appEventBus.trigger(appEvents.LOGIN_STATE_CHANGE, client),
}
