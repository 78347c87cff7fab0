import { Models } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { logout } from '@/core/session/logout'

/** Deletes the user's account. */
export const logoffModel = Models.createClass({
  /** Resolves to whether it is gone: only then is the user logged out. */
  logoff: () => logout(tell.get('/login/deleteAccount')),
})
export type logoffModel = InstanceType<typeof logoffModel>
