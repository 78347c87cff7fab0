import { Controllers, slot } from '@/core/framework/createClass'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { loginClientModel } from '@/core/session/loginClientModel'
import { shareSDK } from '@/core/share/shareSDK'
import { delay } from '@/core/util/delay'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import { activityModel } from '../activityModel'
import type { EntryState } from '../activityTypes'
import { RankGate } from '../RankGate'
import { ActivityView } from './ActivityView'
import { tellLuckyNumber } from './tellLuckyNumber'

/** The other app opens first. */
const SHARE_TIME = 1000

export const ActivityController = Controllers.createClass({
  models: { activityModel, loginClientModel },
  passes: {
    activityModel: ['fetchRandComponent', 'fetchDishClickLike', 'likeCandidateComponent', 'join', 'checkCanJoin'],
  },
  gate: slot<RankGate>(),

  initialize() {
    this.loadView(ActivityView)
    this.gate = new RankGate(() => {
      const isPoint = this.activityModel.getKind() === Kind.POINT_RANK_APPLY || undefined
      page.go(withQuery(`/activityRank/${this.activityModel.contentId}`, { isPoint }))
    })
  },

  onCreate() {
    // Who has joined on the page of a recipe comes back here.
    page.markCurrentRoute()
  },
  onShow() {
    this.activityModel.fetch()
  },

  /** Says what a share button shares. */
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
    await delay(SHARE_TIME)
    await this.activityModel.share(() => {
      if (this.isOnTop() && !this.gate.share()) this.activityModel.fetch()
    })
  },

  /** Gives whether the viewer has still to share for the leaderboard. */
  goToRank() {
    return this.gate.enter(this.activityModel.getActivityData().get('isShowRank'))
  },

  tellLuckyNumber(former: EntryState, own: EntryState) {
    tellLuckyNumber(former, own, this.__key)
  },

  /** Opens the viewer's entry, for which friends are to vote; enters the viewer first where there is none. */
  async assist() {
    const clientId = this.loginClientModel.get().get('clientId')
    if (!page.checkLogin()) return
    const link = await this.activityModel.assist(clientId)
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
