import type { GroupBuy, GroupBuyClient } from '@/view/pages/mall/groupbuy/groupbuyTypes'
import { type ApiCall, RequestError, type RequestHandler, type RequestHandlers } from '../../apiCall'
import { getSampleAuthorIds } from '../../shared/lookup'
import { formatHoursAgo } from '../../shared/time'
import { spend } from '../../shared/wallet'
import { createMemberStateGetter, createStateGetter } from '../../stateGetters'
import { promotedItems } from './promoted'

const FIRST_ID = 16_201
const JOIN_PRICE_POINTS = 30

/**
 * The sample group purchases, in which members get a coupon if enough of them join. There is one for each state that
 * the app can show: one more member needed, many more needed, not started yet, over, and an item without a group.
 */
const getGroups = createStateGetter((state) => {
  const bakers = getSampleAuthorIds(state)
  const group = (amount: number, joined: number, beginsIn: number, endsIn: number, groupBuyType = 2) => ({
    amount,
    groupBuyType,
    beginTime: formatHoursAgo(-beginsIn),
    endTime: formatHoursAgo(-endsIn),
    joined: bakers.slice(0, joined).map((clientId, index) => ({ clientId, createTime: formatHoursAgo(1 + 2 * index) })),
  })
  return [group(6, 5, -30, 42), group(20, 3, -5, 90), group(10, 0, 20, 90), group(5, 5, -90, -10), group(0, 0, 0, 0, 1)]
})

function getRequestedGroup(call: ApiCall) {
  const index = call.number('contentId') - FIRST_ID
  const group = getGroups(call)[index]
  if (!group) throw new RequestError('拼团不存在或已结束')
  return { group, item: promotedItems[index % promotedItems.length] }
}

const getSeenHints = createMemberStateGetter(() => new Set<string>())

const createHintSeenHandler =
  (guide: string): RequestHandler =>
  (call) =>
    void getSeenHints(call).add(guide)

function getGroupBuy(call: ApiCall): GroupBuy {
  const { group, item } = getRequestedGroup(call)
  const { state, visitor: member } = call
  const { joined, ...terms } = group
  const hasSeen = (guide: string) => !member || getSeenHints({ state, member }).has(guide)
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
    point: JOIN_PRICE_POINTS,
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

function joinGroup(call: ApiCall) {
  const { group, item } = getRequestedGroup(call)
  const { clientId } = call.member
  if (group.joined.some((client) => client.clientId === clientId)) throw new RequestError('你已经参加过了')
  if (group.endTime <= formatHoursAgo(0)) throw new RequestError('拼团活动已结束')
  spend(call, 'point', JOIN_PRICE_POINTS, `参加拼团：${item.coverTitle}`)
  group.joined.unshift({ clientId, createTime: formatHoursAgo(0) })
}

export const groupbuyHandlers: RequestHandlers = {
  'GET /groupbuy/get': getGroupBuy,
  'GET /groupbuy/getAllClient': (call) =>
    call.paginate(getRequestedGroup(call).group.joined, ({ clientId, createTime }): GroupBuyClient => {
      const { name = '', image = '' } = call.state.members.get(clientId) ?? {}
      return { clientId, name, image, createTime }
    }),
  'POST /groupbuy/join': joinGroup,
  'POST /groupbuy/addCoupon': (call) => {
    if (!getGroupBuy(call).isJoin) throw new RequestError('参加拼团后才能领取')
  },
  'POST /groupbuy/joinRemind': createHintSeenHandler('join'),
  'POST /groupbuy/qqRemind': createHintSeenHandler('qq'),
  'POST /groupbuy/buyRemind': createHintSeenHandler('buy'),
  'POST /groupbuy/waitRemind': createHintSeenHandler('wait'),
  'POST /groupbuy/couponRemind': createHintSeenHandler('coupon'),
}
