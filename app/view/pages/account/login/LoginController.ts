import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import { loginState } from '@/core/session/loginState'
import { cookies } from '@/platform/cookies'
import { LoginView } from './LoginView'

/** The login page. It opens whenever a guest tries to do something that needs an account. */
export const LoginController = Controllers.createClass({
  initialize() {
    this.loadView(LoginView)
  },
  /**
   * Clears the cookies of an earlier session before a new login, but not if a link has opened this page while the user
   * is logged in.
   */
  async onCreate() {
    if (!(await loginState.checkLogin())) cookies.clear()
  },
  /** `redirect` is the URL to open after the login, if there is one. */
  render() {
    return { redirect: location.getQueryArgv('redirect', this.__url) }
  },
})
export type LoginController = InstanceType<typeof LoginController>
