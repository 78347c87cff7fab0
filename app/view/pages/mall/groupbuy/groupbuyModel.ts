import { getPageRows } from '@/components/content/contentItem'
import { declareField, Models } from '@/core/framework/createClass'
import { sendToServer } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { PageHelper } from '@/core/list/PageHelper'
import { parseServerTime } from '@/core/util/dates'
import type { Immutable } from '@/core/util/immutable'
import { getServerTime } from '@/core/util/serverTime'
import { MulboPayment } from '@/view/shared/MulboPayment'
import { prepareImagesForBanner } from '../promoted/promotedItem'
import type { GuideName } from './GroupbuyGuide'
import type { GroupBuy, GroupBuyClient } from './groupbuyTypes'

function getJoinOffer(group: Immutable<GroupBuy>) {
  const isPast = (time: string) => Number(parseServerTime(time)) <= getServerTime()
  const obstacles: [boolean, string][] = [
    [group.get('isJoin'), '你已经参加过了'],
    [isPast(group.get('endTime')), '拼团活动已结束'],
    [!isPast(group.get('beginTime')), '拼团活动还没开始哦'],
  ]
  return { price: group.get('point'), obstacle: obstacles.find(([holds]) => holds)?.[1] }
}

/** Loads the group buy whose id is in the page's URL, and its members. Lets the user join. */
export const groupbuyModel = Models.createClass({
  contentId: declareField<string | null>(),
  group: declareField<LoadedRecord<GroupBuy>>(),
  clients: declareField<PageHelper<GroupBuyClient & { key: number }>>(),
  payment: declareField<MulboPayment<GroupBuy>>(),

  initialize() {
    this.contentId = this.getSegment(1)
    this.group = new LoadedRecord(this, '/groupbuy/get', { contentId: this.contentId }, (group: GroupBuy) => ({
      ...group,
      item: group.item && prepareImagesForBanner(group.item),
    }))
    this.clients = new PageHelper(
      this,
      `/groupbuy/getAllClient?contentId=${this.contentId}`,
      (page: GroupBuyClient[] | { data?: GroupBuyClient[] }) => ({
        data: getPageRows(page).map((client) => ({ ...client, key: client.clientId })),
      }),
    )
    this.payment = new MulboPayment(this, {
      name: `groupbuy ${this.contentId}`,
      record: this.group,
      toOffer: getJoinOffer,
      refresh: () => this.fetchAllClient(),
    })
  },

  fetch() {
    return this.group.fetch()
  },

  fetchAllClient() {
    return this.clients.fetch()
  },

  /**
   * Joins the group buy and pays for it. `shownGroup` is the record with the price that the user has confirmed: if the
   * price has changed since, the user is asked again. Resolves to true if the user has joined.
   */
  join(shownGroup: Immutable<GroupBuy>) {
    return this.payment.run(shownGroup, async () => {
      const hasJoined = await sendToServer('/groupbuy/join', { contentId: this.contentId })
      // Mark the user as a member before the reload below. Otherwise, if the reload fails, the page still offers to
      // join, and the user could pay twice.
      if (hasJoined) this.group.setItem(this.getData().set('isJoin', true))
      await this.fetch()
      return Boolean(this.getData().get('isJoin'))
    })
  },

  getCoupon() {
    return sendToServer('/groupbuy/addCoupon', { contentId: this.contentId })
  },

  /** Tells the server that the user has seen the guide, so that it doesn't open by itself again. */
  markGuideAsSeen(guide: GuideName) {
    return sendToServer(`/groupbuy/${guide}`, { contentId: this.contentId })
  },

  getData() {
    return this.group.get()
  },
  getAllClientData() {
    return this.clients.get()
  },
})
export type groupbuyModel = InstanceType<typeof groupbuyModel>
