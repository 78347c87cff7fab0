import { Models, slot } from '@/core/framework/createClass'
import { tell } from '@/core/http/ask'
import { http } from '@/core/http/http'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { PageHelper } from '@/core/list/PageHelper'
import { sendOnce } from '@/core/sending/sendOnce'
import { MulboPayment } from '@/view/shared/MulboPayment'
import { withBannerImages } from '../promoted/promotedItem'
import type { GuideName } from './GroupbuyGuide'
import type { GroupBuy, GroupBuyClient } from './groupbuyTypes'

/** The group buy that the screen's address names. */
export const groupbuyModel = Models.createClass({
  contentId: slot<string | null>(),
  group: slot<LoadedRecord<GroupBuy>>(),
  clients: slot<PageHelper<GroupBuyClient & { key: number }>>(),
  payment: slot<MulboPayment>(),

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
    this.payment = new MulboPayment(this, `groupbuy ${this.contentId}`, () => this.fetchAllClient())
  },

  fetch() {
    return this.group.fetch()
  },

  fetchAllClient() {
    return this.clients.fetch()
  },

  /** Pays for a place in the group. Resolves to whether the user has one, when the page shows the group as it is now. */
  join() {
    return this.payment.run(async () => {
      const joined = await sendOnce<unknown>(`groupbuy ${this.contentId}`, {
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
