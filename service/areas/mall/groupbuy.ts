import type { GroupBuy, GroupBuyClient } from '@/view/pages/mall/groupbuy/groupbuyTypes'
import { type Answer, type Answers, type Call, Refusal } from '../../call'
import { memberState, ownState } from '../../ownState'
import { bakersIn } from '../../shared/lookup'
import { hoursAgo } from '../../shared/time'
import { spend } from '../../shared/wallet'
import { promotedItems } from './promoted'

const FIRST_ID = 16_201
const PLACE_PRICE = 30

/** The first forms with one more member; the others are far from it, to come, over, and for everybody alone. */
const groups = ownState((state) => {
  const bakers = bakersIn(state)
  const group = (amount: number, joined: number, beginsIn: number, endsIn: number, groupBuyType = 2) => ({
    amount,
    groupBuyType,
    beginTime: hoursAgo(-beginsIn),
    endTime: hoursAgo(-endsIn),
    joined: bakers.slice(0, joined).map((clientId, index) => ({ clientId, createTime: hoursAgo(1 + 2 * index) })),
  })
  return [group(6, 5, -30, 42), group(20, 3, -5, 90), group(10, 0, 20, 90), group(5, 5, -90, -10), group(0, 0, 0, 0, 1)]
})

function groupAt(call: Call) {
  const index = call.number('contentId') - FIRST_ID
  const group = groups(call)[index]
  if (!group) throw new Refusal('拼团不存在或已结束')
  return { group, item: promotedItems[index % promotedItems.length] }
}

/** The guides that a member has seen. */
const guidesSeen = memberState(() => new Set<string>())

const see =
  (guide: string): Answer =>
  (call) =>
    void guidesSeen(call).add(guide)

function groupBuy(call: Call): GroupBuy {
  const { group, item } = groupAt(call)
  const { state, visitor: member } = call
  const { joined, ...terms } = group
  const hasSeen = (guide: string) => !member || guidesSeen({ state, member }).has(guide)
  const isJoin = joined.some(({ clientId }) => clientId === member?.clientId)
  return {
    ...terms,
    contentId: call.number('contentId'),
    item,
    coverTitle: item.coverTitle,
    coverSummary: item.coverSummary,
    image: item.coverImage,
    description: item.description,
    groupNum: joined.length,
    point: PLACE_PRICE,
    isJoin,
    isSuccess: group.amount > 0 && joined.length >= group.amount,
    couponLink: `https://example.com/coupon/${item.contentId}`,
    couponPrice: 10,
    qqLink: 'https://example.com/group',
    isJoinRemind: isJoin || hasSeen('join'),
    isQqRemind: hasSeen('qq'),
    isBuyRemind: hasSeen('buy'),
  }
}

function join(call: Call) {
  const { group, item } = groupAt(call)
  const { clientId } = call.member
  if (group.joined.some((client) => client.clientId === clientId)) throw new Refusal('你已经参加过了')
  if (group.endTime <= hoursAgo(0)) throw new Refusal('拼团活动已结束')
  spend(call, 'point', PLACE_PRICE, `参加拼团：${item.coverTitle}`)
  group.joined.unshift({ clientId, createTime: hoursAgo(0) })
}

export const groupbuyAnswers: Answers = {
  'GET /groupbuy/get': groupBuy,
  'GET /groupbuy/getAllClient': (call) =>
    call.page(groupAt(call).group.joined, ({ clientId, createTime }): GroupBuyClient => {
      const { name = '', image = '' } = call.state.members.get(clientId) ?? {}
      return { clientId, name, image, createTime }
    }),
  'POST /groupbuy/join': join,
  'POST /groupbuy/addCoupon': (call) => {
    if (!groupBuy(call).isJoin) throw new Refusal('参加拼团后才能领取')
  },
  'POST /groupbuy/joinRemind': see('join'),
  'POST /groupbuy/qqRemind': see('qq'),
  'POST /groupbuy/buyRemind': see('buy'),
  'POST /groupbuy/waitRemind': see('wait'),
  'POST /groupbuy/couponRemind': see('coupon'),
}
