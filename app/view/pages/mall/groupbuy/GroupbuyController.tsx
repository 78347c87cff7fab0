import type { CountdownState } from '@/components/ui/CountdownTimer'
import { whenLoaded } from '@/components/ui/Loading'
import { confirm } from '@/core/dialog/confirm'
import { Controllers } from '@/core/framework/createClass'
import { prompts } from '@/core/overlay/prompts'
import { page } from '@/core/page/page'
import { readTime } from '@/core/util/dates'
import type { Immutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { serviceTime } from '@/core/util/serviceTime'
import { GroupbuyGuide, type GuideName } from './GroupbuyGuide'
import { GroupbuyView } from './GroupbuyView'
import { groupbuyModel } from './groupbuyModel'
import type { GroupBuy } from './groupbuyTypes'
import { ShareTip } from './ShareTip'

export const GroupbuyController = Controllers.createClass({
  models: { groupbuyModel },
  groupState: 'not' as CountdownState,
  /** A guide has opened by itself: one is enough for each visit. */
  hasGuided: false,

  initialize() {
    this.loadView(whenLoaded(GroupbuyView, ({ data }) => data.get('contentId')))
  },
  onShow() {
    this.fetch()
  },

  async fetch() {
    await Promise.all([this.groupbuyModel.fetch(), this.groupbuyModel.fetchAllClient()])
    this.offerGuide()
  },

  changeState(groupState: CountdownState) {
    this.groupState = groupState
    this.__update()
    this.offerGuide()
  },

  /** Explains what the user can do next, if nobody has yet. */
  offerGuide() {
    prompts.add(this.__key, () => {
      const guide = this.getNextGuide()
      if (this.hasGuided || !guide || !page.checkLogin(undefined, true)) return
      this.hasGuided = true
      return this.drawGuide(guide)
    })
  },

  getNextGuide(): GuideName | undefined {
    const data = this.groupbuyModel.getData()
    const isToCome = (time = '') => readTime(time).getTime() > serviceTime()
    // The countdown of a group that is over reports its start, too.
    const isOpen = this.groupState === 'start' && isToCome(data.get('endTime'))
    if (data.get('isJoinRemind') === false && isOpen) return 'joinRemind'
    if (data.get('isQqRemind') === false && isToCome(data.get('beginTime')) && data.get('qqLink')) return 'qqRemind'
    if (data.get('isBuyRemind') === false && data.get('isJoin')) return 'buyRemind'
  },

  drawGuide(guide: GuideName) {
    const { groupbuyModel } = this
    return <GroupbuyGuide guide={guide} data={groupbuyModel.getData()} onPress={() => groupbuyModel.remind(guide)} />
  },
  openGuide(guide: GuideName) {
    page.showView(this.drawGuide(guide))
  },

  /** Asks first, since it costs Mulbo. */
  offerJoin() {
    const group = this.groupbuyModel.getData()
    confirm(`参加拼团需要扣除${group.get('point')}Mulbo，是否继续参加？`, () => this.join(group))
  },

  async join(read: Immutable<GroupBuy>) {
    if (!(await this.groupbuyModel.join(read))) return
    if (!this.isOnTop()) return message('参团成功')
    // Who completes the group needs no more members.
    if (this.groupbuyModel.getData().get('isSuccess')) this.openGuide('couponRemind')
    else page.showView(<ShareTip />)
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
