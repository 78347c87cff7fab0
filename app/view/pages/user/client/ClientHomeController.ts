import { reportModel } from '@/components/content/reportModel'
import { tipCountModel } from '@/components/content/tipCountModel'
import { Controllers } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { loginState } from '@/core/session/loginState'
import { remindModel } from '@/view/shared/remindModel'
import { ClientHomeView } from './ClientHomeView'
import { clientModel } from './clientModel'

/** The profile page of a user. The app's last tab uses it for the logged-in user's own profile. */
export const ClientHomeController = Controllers.createClass({
  models: { remindModel, clientModel, reportModel, tipCountModel },
  passes: { clientModel: ['fetch', 'follow'] },

  initialize() {
    this.loadView(ClientHomeView)
  },

  onCreate() {
    if (!this.clientModel.isHome) this.reportModel.getReportReason()
  },
  onShow() {
    this.fetchData()
  },

  async fetchData() {
    this.remindModel.fetchRemindCount()
    const { clientModel } = this
    clientModel.switchUser(clientModel.isHome ? loginState.getClientId() : Number(clientModel.getSegment(1)))
    if (clientModel.isHome) {
      if (!loginState.getClientId() || !(await clientModel.client.fetch())) return
      // Don't load the lists if the user has already left the page. The next visit loads them.
      if (!this.isOnTop()) return
    }
    await clientModel.fetch()
  },

  async report(clientId: number, reason: string) {
    const isReported = await this.reportModel.report(clientId, reason)
    if (isReported && this.isOnTop()) page.back()
    return isReported
  },

  hideAddTip() {
    this.tipCountModel.hideTip()
  },

  render() {
    const { clientModel } = this
    const { isHome } = clientModel
    return {
      isHome,
      clientId: clientModel.cookClientId,
      isGuest: !loginState.getClientId(),
      isLoginClient: isHome || clientModel.cookClientId === loginState.getClientId(),
      remindCount: this.remindModel.getRemindCount(),
      clientData: clientModel.getClientData(),
      loading: { ...clientModel.client.loading, onRetry: () => this.fetchData() },
      works: {
        selectedIndex: clientModel.getIndex(),
        count: clientModel.getClientCount(),
        recipes: clientModel.getRecipe(),
        dishes: clientModel.getDish(),
      },
      reasons: this.reportModel.getReasons(),
      addTipHidden: !isHome || this.tipCountModel.isTipHidden,
    }
  },
})
export type ClientHomeController = InstanceType<typeof ClientHomeController>
