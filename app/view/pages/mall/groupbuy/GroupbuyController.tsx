import type { CountdownState } from '@/components/ui/CountdownTimer'
import { withLoadingPage } from '@/components/ui/Loading'
import { confirm } from '@/core/dialog/confirm'
import { Controllers } from '@/core/framework/createClass'
import { promptQueue } from '@/core/overlay/promptQueue'
import { page } from '@/core/page/page'
import { loginState } from '@/core/session/loginState'
import { parseServerTime } from '@/core/util/dates'
import type { Immutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { getServerTime } from '@/core/util/serverTime'
import { GroupbuyGuide, type GuideName } from './GroupbuyGuide'
import { GroupbuyView } from './GroupbuyView'
import { groupbuyModel } from './groupbuyModel'
import type { GroupBuy } from './groupbuyTypes'
import { ShareTip } from './ShareTip'

export const GroupbuyController = Controllers.createClass({
  models: { groupbuyModel },
  groupState: 'not' as CountdownState,
  /** Whether a full-screen guide to group buying has already opened by itself. That happens at most once per visit. */
  hasShownGuide: false,

  initialize() {
    this.loadView(withLoadingPage(GroupbuyView, ({ data }) => data.get('contentId')))
  },
  onShow() {
    this.fetch()
  },

  async fetch() {
    await Promise.all([this.groupbuyModel.fetch(), this.groupbuyModel.fetchAllClient()])
    this.promptNextGuide()
  },

  changeState(groupState: CountdownState) {
    this.groupState = groupState
    this.__update()
    this.promptNextGuide()
  },

  /** Opens the guide that explains the user's next step, unless they have already seen it. */
  promptNextGuide() {
    promptQueue.add(this.__key, () => {
      const guide = this.getNextGuide()
      if (this.hasShownGuide || !guide || !loginState.getClientId()) return
      this.hasShownGuide = true
      return this.renderGuide(guide)
    })
  },

  getNextGuide(): GuideName | undefined {
    const data = this.groupbuyModel.getData()
    const isInFuture = (time = '') => parseServerTime(time).getTime() > getServerTime()
    // Check the end time, too: if the group buy is over, the countdown first reports 'start', and only then 'end'.
    const isOpen = this.groupState === 'start' && isInFuture(data.get('endTime'))
    if (data.get('isJoinRemind') === false && isOpen) return 'joinRemind'
    if (data.get('isQqRemind') === false && isInFuture(data.get('beginTime')) && data.get('qqLink')) return 'qqRemind'
    if (data.get('isBuyRemind') === false && data.get('isJoin')) return 'buyRemind'
  },

  renderGuide(guide: GuideName) {
    const { groupbuyModel } = this
    return (
      <GroupbuyGuide
        guide={guide}
        data={groupbuyModel.getData()}
        onPress={() => groupbuyModel.markGuideAsSeen(guide)}
      />
    )
  },
  openGuide(guide: GuideName) {
    page.showView(this.renderGuide(guide))
  },

  /** Asks for confirmation first, because joining costs Mulbo (the app's points). */
  offerJoin() {
    const group = this.groupbuyModel.getData()
    confirm(`参加拼团需要扣除${group.get('point')}Mulbo，是否继续参加？`, () => this.join(group))
  },

  async join(shownGroup: Immutable<GroupBuy>) {
    if (!(await this.groupbuyModel.join(shownGroup))) return
    if (!this.isOnTop()) return message('参团成功')
    const showCouponGuide = () => {
      if (this.groupbuyModel.getData().get('isSuccess')) this.openGuide('couponRemind')
    }
    page.showView(<ShareTip onPress={showCouponGuide} />)
  },

  async getCoupon() {
    const isGiven = await this.groupbuyModel.getCoupon()
    if (isGiven && this.isOnTop()) page.go(this.groupbuyModel.getData().get('couponLink') ?? '')
  },

  render() {
    const { groupbuyModel, groupState } = this
    return {
      data: groupbuyModel.getData(),
      allClientData: groupbuyModel.getAllClientData(),
      loading: groupbuyModel.group.loading,
      isJoining: groupbuyModel.payment.isRunning,
      groupState,
    }
  },
})
export type GroupbuyController = InstanceType<typeof GroupbuyController>
