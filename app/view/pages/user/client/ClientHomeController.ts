import { reportModel } from '@/components/content/reportModel'
import { tipCountModel } from '@/components/content/tipCountModel'
import { Controllers } from '@/core/framework/createClass'
import { hasJustLoaded } from '@/core/page/focusEvents'
import { page } from '@/core/page/page'
import { loginClientModel } from '@/core/session/loginClientModel'
import { remindModel } from '@/view/shared/remindModel'
import { ClientHomeView } from './ClientHomeView'
import { clientModel } from './clientModel'

/** A user's page. The fourth tab is the viewer's own. */
export const ClientHomeController = Controllers.createClass({
  models: { remindModel, clientModel, loginClientModel, reportModel, tipCountModel },
  /** The tab: it lives as long as the app, and belongs to whoever is logged in. */
  isHome: false,
  fetchedAt: 0,

  initialize() {
    this.loadView(ClientHomeView)
    this.isHome = this.clientModel.getSegment(0) === 'self'
  },

  onCreate() {
    if (!this.isHome) this.reportModel.getReportReason()
    return this.fetchData()
  },
  onResume() {
    if (!hasJustLoaded(this.fetchedAt)) this.fetchData()
  },

  async fetchData() {
    this.fetchedAt = Date.now()
    this.remindModel.fetchRemindCount()
    this.clientModel.open(this.isHome ? this.getOwnId() : Number(this.clientModel.getSegment(1)))
    if (this.isHome) {
      if (!this.getOwnId() || !(await this.clientModel.fetchClient())) return
      // The next visit loads the works.
      if (!this.isOnTop()) return
    }
    await this.clientModel.fetch()
  },

  getOwnId() {
    return Number(this.loginClientModel.get().get('clientId')) || 0
  },

  fetch(index: number) {
    return this.clientModel.fetch(index)
  },
  fetchMore() {
    return this.clientModel.fetchMore()
  },

  follow() {
    return this.clientModel.follow()
  },

  async report(clientId: number, reason: string) {
    if ((await this.reportModel.report(clientId, reason)) && this.isOnTop()) page.back()
  },

  hideAddTip() {
    this.tipCountModel.hideTip()
  },

  render() {
    const { clientModel, isHome } = this
    const recipeData = clientModel.getRecipe()
    return {
      isHome,
      clientId: clientModel.cookClientId,
      isGuest: !this.getOwnId(),
      isLoginClient: isHome || clientModel.cookClientId === this.getOwnId(),
      selectedIndex: clientModel.getIndex(),
      remindCount: this.remindModel.getRemindCount(),
      clientCount: clientModel.getClientCount(),
      clientData: clientModel.getClientData(),
      hasFailed: clientModel.hasFailed || recipeData.get('hasFailed'),
      recipeData,
      dishData: clientModel.getDish(),
      reasons: this.reportModel.getReasons(),
      addTipHidden: !isHome || this.tipCountModel.isTipHidden,
    }
  },
})
export type ClientHomeController = InstanceType<typeof ClientHomeController>
