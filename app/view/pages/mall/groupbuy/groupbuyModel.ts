import { message } from '@/core/dialog/message'
import { Models, slot } from '@/core/framework/createClass'
import { ask, tell } from '@/core/http/ask'
import { http, isUnanswered } from '@/core/http/http'
import { PageHelper } from '@/core/list/PageHelper'
import { type Immutable, rec, toImmutable } from '@/core/util/immutable'
import { MulboPayment } from '@/view/shared/MulboPayment'
import { withBannerImages } from '../promoted/promotedItem'
import type { GuideName } from './GroupbuyGuide'
import type { GroupBuy, GroupBuyClient } from './groupbuyTypes'

/** The group buy that the screen's address names. The record is empty before the first answer. */
export const groupbuyModel = Models.createClass({
  contentId: slot<string | null>(),
  data: rec({}) as Immutable<Partial<GroupBuy>>,
  clients: slot<PageHelper<GroupBuyClient & { key: number }>>(),
  /** The last load was refused or never answered. */
  hasFailed: false,
  payment: slot<MulboPayment>(),

  initialize() {
    this.contentId = this.getSegment(1)
    this.clients = new PageHelper(
      this,
      `/groupbuy/getAllClient?contentId=${this.contentId}`,
      ({ data }: { data: GroupBuyClient[] | null }) => ({
        data: (data ?? []).map((client) => ({ ...client, key: client.clientId })),
      }),
    )
    this.payment = new MulboPayment(
      `groupbuy ${this.contentId}`,
      () => Promise.all([this.fetch(), this.fetchAllClient()]),
      () => this.change(),
    )
  },

  async fetch(load: typeof ask.onTap = ask) {
    const data = await load<GroupBuy>('/groupbuy/get', { contentId: this.contentId })
    this.hasFailed = !data
    if (data) this.data = toImmutable({ ...data, item: data.item && withBannerImages(data.item) })
    this.change()
    return Boolean(data)
  },

  fetchAllClient() {
    return this.clients.fetch()
  },
  fetchMoreAllClient() {
    return this.clients.fetchNext()
  },

  /** Pays for a place in the group. Resolves to whether the user has one. */
  join() {
    return this.payment.run(async () => {
      const answer = await http.post('/groupbuy/join', { contentId: this.contentId })
      if (answer.code !== 0) message(answer.msg)
      if (!isUnanswered(answer)) return answer.code === 0
      await this.fetch()
      return Boolean(this.data.get('isJoin'))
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
    return this.data
  },
  getAllClientData() {
    return this.clients.get()
  },
})
export type groupbuyModel = InstanceType<typeof groupbuyModel>
