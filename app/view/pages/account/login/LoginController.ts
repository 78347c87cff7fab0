import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/page/location'
import { cookies } from '@/platform/cookies'
import { LoginView } from './LoginView'

/** The door into an account, which every gate of the app leads to. */
export const LoginController = Controllers.createClass({
  initialize() {
    this.loadView(LoginView)
  },
  /** A login starts without the cookies of an earlier session. */
  onCreate() {
    cookies.clear()
  },
  /** The address that the user wanted to reach, if there is one. */
  render() {
    return { redirect: location.getQueryArgv('redirect', this.__url) }
  },
})
export type LoginController = InstanceType<typeof LoginController>
