import { Models } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { loginClientModel } from '@/core/session/loginClientModel'

/** Deletes the user's account. */
export const logoffModel = Models.createClass({
  /** Resolves to whether it is gone: only then is the user logged out. */
  async logoff() {
    const isGone = await tell.get('/login/deleteAccount')
    if (isGone) new loginClientModel().set(null)
    return isGone
  },
})
export type logoffModel = InstanceType<typeof logoffModel>
