import { Controllers, slot } from '@/core/framework/createClass'
import type { RowKey } from '@/core/list/PageHelper'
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
    return this.activityModel.fetch()
  },
  onResume() {
    this.activityModel.fetch()
  },

  /** Says what a share button shares. */
  setShare() {
    const activity = this.activityModel.getActivityData()
    if (!activity) return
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
    return this.gate.enter(this.activityModel.getActivityData()?.get('isShowRank'))
  },

  tellLuckyNumber(former: EntryState, own: EntryState) {
    tellLuckyNumber(former, own, this.__key)
  },

  fetchMore() {
    return this.activityModel.fetchMore()
  },
  fetchMoreCandidate() {
    return this.activityModel.fetchMoreCandidate()
  },
  clickFetchMore() {
    return this.activityModel.clickFetchMore()
  },
  fetchRandComponent() {
    return this.activityModel.fetchRandComponent()
  },
  fetchDishClickLike(key: RowKey) {
    return this.activityModel.fetchDishClickLike(key)
  },
  likeCandidateComponent(key: RowKey) {
    return this.activityModel.likeCandidateComponent(key)
  },
  join() {
    return this.activityModel.join()
  },
  checkCanJoin() {
    return this.activityModel.checkCanJoin()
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
      hasFailed: model.hasFailed,
      componentData: model.getNewComponentData(),
      clientComponentData: model.getNewClientComponentData(),
      candidateComponentData: model.getCandidateComponentData(),
      randComponentData: model.getRandComponentData(),
      clientData: model.getClientData(),
      loginClientId: this.loginClientModel.get().get('clientId'),
    }
  },
})
export type ActivityController = InstanceType<typeof ActivityController>
