import { Models } from '@/core/framework/createClass'
import { sendToServer } from '@/core/http/requests'
import { drafts } from '@/core/sending/useDraft'
import { logout } from '@/core/session/logout'
import { userState } from '@/core/session/userState'

/** Deletes the user's account. Here, "logoff" doesn't mean logging out. */
export const logoffModel = Models.createClass({
  /** Resolves to true if the account was deleted. Otherwise, the user stays logged in. */
  async logoff() {
    const { owner } = userState.get()
    const isDeleted = await logout(sendToServer.get('/login/deleteAccount'))
    if (isDeleted) drafts.discardAll(owner)
    return isDeleted
  },
})
export type logoffModel = InstanceType<typeof logoffModel>
