import { Controllers, declareField } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { loginState } from '@/core/session/loginState'
import { shareSDK } from '@/core/share/shareSDK'
import { delay } from '@/core/util/delay'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import { activityModel } from '../activityModel'
import type { EntryListState } from '../activityTypes'
import { LeaderboardGate } from '../LeaderboardGate'
import { ActivityView } from './ActivityView'
import { showLuckyNumberNotice } from './showLuckyNumberNotice'

/** Delay before a share is reported to the server, so that the app for sharing, such as WeChat, can open first. */
const SHARE_REPORT_DELAY_MS = 1000

export const ActivityController = Controllers.createClass({
  models: { activityModel },
  passes: {
    activityModel: ['fetchRandComponent', 'fetchDishClickLike', 'likeCandidateComponent', 'join', 'checkCanJoin'],
  },
  leaderboardGate: declareField<LeaderboardGate>(),

  initialize() {
    this.loadView(ActivityView)
    this.leaderboardGate = new LeaderboardGate(() => {
      const isPoint = this.activityModel.getKind() === Kind.POINT_RANK_APPLY || undefined
      page.go(withQuery(`/activityRank/${this.activityModel.contentId}`, { isPoint }))
    })
  },

  onCreate() {
    // Mark this screen, so that the recipe editor returns here when the user has joined the activity with a new recipe.
    page.markCurrentRoute()
  },
  onShow() {
    this.activityModel.fetch()
  },

  /** Called when the user taps a share button. */
  setShare() {
    const activity = this.activityModel.getActivityData()
    shareSDK.setConfig({
      title: activity.get('shareTitle')?.trim() || activity.get('title'),
      desc: activity.get('coverSummary'),
      imgUrl: activity.get('image'),
      onShare: () => this.share(),
    })
  },
  async share() {
    await delay(SHARE_REPORT_DELAY_MS)
    await this.activityModel.share(() => {
      if (this.isOnTop() && !this.leaderboardGate.handleShare()) this.activityModel.fetch()
    })
  },

  /** Returns true if the user has to share the activity first. */
  goToRank() {
    return this.leaderboardGate.openOrRequireShare(this.activityModel.getActivityData().get('isShowRank'))
  },

  tellLuckyNumber(former: EntryListState, own: EntryListState) {
    showLuckyNumberNotice(former, own, this.__key)
  },

  /** Opens the user's own entry, for which friends can vote. Creates the entry if there is none. */
  async assist() {
    const clientId = loginState.getClientId()
    if (!page.checkLogin()) return
    const link = await this.activityModel.getOrCreateEntryLink(clientId)
    if (link && this.isOnTop()) page.go(link)
  },

  render() {
    const { activityModel: model } = this
    return {
      activityData: model.getActivityData(),
      loading: model.loading,
      componentData: model.getNewComponentData(),
      clientComponentData: model.getNewClientComponentData(),
      candidateComponentData: model.getCandidateComponentData(),
      randComponentData: model.getRandComponentData(),
    }
  },
})
export type ActivityController = InstanceType<typeof ActivityController>
