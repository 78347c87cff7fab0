import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import { loginRedirect } from '@/core/page/loginRedirect'
import { loginClientModel } from '@/core/session/loginClientModel'
import { cookies } from '@/platform/cookies'
import { LoginView } from './LoginView'

/** The login page. It opens whenever a guest tries to do something that needs an account. */
export const LoginController = Controllers.createClass({
  models: { loginClientModel },
  canCloseNow: false,

  initialize() {
    this.loadView(LoginView)
  },
  /**
   * Clears the cookies of an earlier session before a new login, but not if a link has opened this page while the user
   * is logged in.
   */
  async onCreate() {
    await this.loginClientModel.getInitPromise()
    if (!Number(this.loginClientModel.get().get('clientId'))) cookies.clear()
  },
  /**
   * If the session has expired and the user closes this page without logging in, also closes the members-only screens
   * below it.
   */
  canClose() {
    if (this.canCloseNow || !this.loginClientModel.hasExpired()) return true
    // Wait until the navigator has finished the current back navigation.
    setTimeout(() => {
      // Allow this page to close only during this call. If a screen below has unsaved changes, it asks the user about
      // them, and nothing closes for now.
      this.canCloseNow = true
      loginRedirect.continueAsGuest()
      this.canCloseNow = false
    })
    return false
  },
  /** `redirect` is the URL to open after the login, if there is one. */
  render() {
    return { redirect: location.getQueryArgv('redirect', this.__url) }
  },
})
export type LoginController = InstanceType<typeof LoginController>
