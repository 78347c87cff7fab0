import { Models } from '@/core/framework/createClass'
import { sendToServer } from '@/core/http/requests'
import { drafts } from '@/core/sending/useDraft'
import { loginState } from '@/core/session/loginState'
import { logout } from '@/core/session/logout'

/** Deletes the user's account. Here, "logoff" doesn't mean logging out. */
export const logoffModel = Models.createClass({
  /** Resolves to true if the account was deleted. Otherwise, the user stays logged in. */
  async logoff() {
    const clientId = loginState.getClientId()
    const isDeleted = await logout(sendToServer.get('/login/deleteAccount'))
    if (isDeleted) drafts.discardAll(clientId)
    return isDeleted
  },
})
export type logoffModel = InstanceType<typeof logoffModel>
