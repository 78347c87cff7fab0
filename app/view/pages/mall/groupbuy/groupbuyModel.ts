import { Models, slot } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { PageHelper } from '@/core/list/PageHelper'
import { readTime } from '@/core/util/dates'
import type { Immutable } from '@/core/util/immutable'
import { serviceTime } from '@/core/util/serviceTime'
import { MulboPayment } from '@/view/shared/MulboPayment'
import { withBannerImages } from '../promoted/promotedItem'
import type { GuideName } from './GroupbuyGuide'
import type { GroupBuy, GroupBuyClient } from './groupbuyTypes'

function toOffer(group: Immutable<GroupBuy>) {
  const isPast = (time: string) => Number(readTime(time)) <= serviceTime()
  const obstacles: [boolean, string][] = [
    [group.get('isJoin'), '你已经参加过了'],
    [isPast(group.get('endTime')), '拼团活动已结束'],
    [!isPast(group.get('beginTime')), '拼团活动还没开始哦'],
  ]
  return { price: group.get('point'), obstacle: obstacles.find(([holds]) => holds)?.[1] }
}

/** The group buy that the screen's address names. */
export const groupbuyModel = Models.createClass({
  contentId: slot<string | null>(),
  group: slot<LoadedRecord<GroupBuy>>(),
  clients: slot<PageHelper<GroupBuyClient & { key: number }>>(),
  payment: slot<MulboPayment<GroupBuy>>(),

  initialize() {
    this.contentId = this.getSegment(1)
    this.group = new LoadedRecord(this, '/groupbuy/get', { contentId: this.contentId }, (group: GroupBuy) => ({
      ...group,
      item: group.item && withBannerImages(group.item),
    }))
    this.clients = new PageHelper(
      this,
      `/groupbuy/getAllClient?contentId=${this.contentId}`,
      ({ data }: { data: GroupBuyClient[] | null }) => ({
        data: (data ?? []).map((client) => ({ ...client, key: client.clientId })),
      }),
    )
    this.payment = new MulboPayment(this, {
      name: `groupbuy ${this.contentId}`,
      foundIn: '参团用户',
      record: this.group,
      toOffer,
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
   * Pays for a place in the group. `read` is what the question was drawn from. Resolves to whether the user has one,
   * when the page shows the group as it is now.
   */
  join(read: Immutable<GroupBuy>) {
    return this.payment.run(read, async (pay) => {
      const joined = await pay<unknown>({
        send: () => http.post('/groupbuy/join', { contentId: this.contentId }),
        find: async () => ((await this.group.fetchOnTap()) ? this.getData().get('isJoin') || null : undefined),
      })
      await this.fetch()
      return Boolean(joined)
    })
  },

  getCoupon() {
    return tell('/groupbuy/addCoupon', { contentId: this.contentId })
  },

  /** Tells that the user has seen a guide. */
  remind(guide: GuideName) {
    return tell(`/groupbuy/${guide}`, { contentId: this.contentId })
  },

  getData() {
    return this.group.get()
  },
  getAllClientData() {
    return this.clients.get()
  },
})
export type groupbuyModel = InstanceType<typeof groupbuyModel>
