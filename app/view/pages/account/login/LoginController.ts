import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import { loginPage } from '@/core/page/loginPage'
import { loginClientModel } from '@/core/session/loginClientModel'
import { cookies } from '@/platform/cookies'
import { LoginView } from './LoginView'

/** The door into an account, which every gate of the app leads to. */
export const LoginController = Controllers.createClass({
  models: { loginClientModel },
  isLeaving: false,

  initialize() {
    this.loadView(LoginView)
  },
  /** A login starts without the cookies of an earlier session. A link may lead here while somebody is logged in. */
  async onCreate() {
    await this.loginClientModel.getInitPromise()
    if (!Number(this.loginClientModel.get().get('clientId'))) cookies.clear()
  },
  /** Whoever comes back from here without a login, after a session has expired, doesn't see the member's screens. */
  canClose() {
    if (this.isLeaving || !this.loginClientModel.hasExpired()) return true
    // The navigator is still busy with the step back.
    setTimeout(() => {
      // The screens below may have something unsent, and ask before they close.
      this.isLeaving = true
      loginPage.leaveAsGuest()
      this.isLeaving = false
    })
    return false
  },
  /** The address that the user wanted to reach, if there is one. */
  render() {
    return { redirect: location.getQueryArgv('redirect', this.__url) }
  },
})
export type LoginController = InstanceType<typeof LoginController>
