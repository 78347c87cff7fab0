import { Models } from '@/core/framework/createClass'
import { sendToServer } from '@/core/http/requests'
import { logout } from '@/core/session/logout'

/** Deletes the user's account. Here, "logoff" doesn't mean logging out. */
export const logoffModel = Models.createClass({
  /** Resolves to true if the account was deleted. Otherwise, the user stays logged in. */
  logoff: () => logout(sendToServer.get('/login/deleteAccount')),
})
export type logoffModel = InstanceType<typeof logoffModel>
