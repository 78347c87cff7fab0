import { type SevenSignData, type SignData, SignTaskType, type TopTaskWinner } from '@/view/shared/signinTypes'
import { type ApiCall, RequestError, type RequestHandlers } from '../../apiCall'
import { getSampleAuthorIds } from '../../shared/lookup'
import { getAuthorFields } from '../../shared/rows'
import { earn, spend } from '../../shared/wallet'
import { createStateGetter } from '../../stateGetters'
import { getSigninState } from './signinState'
import { drawTask, getOpenTasks } from './tasks'

const FIRST_WINNER_ID = 15_101
const MISSED_DAY_PRICE_POINTS = 50
const EXTRA_DRAW_PRICE_POINTS = 20
const SIGNIN_REWARD_POINTS = 5
/** Points that members can win on the lucky wheel. Its other outcomes are tasks, or nothing. */
const prizes: Record<number, number> = {
  [SignTaskType.prize5000]: 5000,
  [SignTaskType.prize1000]: 1000,
  [SignTaskType.prize88]: 88,
}
const { like, prize88, nothing, follow, share, prize1000, dish, reward, prize5000 } = SignTaskType
/**
 * The outcomes of the lucky wheel. They come in this order instead of at random, so that tests know what to expect: the
 * first draw gives a task, the second one a prize, the third one nothing.
 */
const wheelOutcomes = [like, prize88, nothing, follow, share, prize1000, dish, reward, prize5000]

const getSharedWheelState = createStateGetter((state) => ({
  draws: 0,
  winners: getSampleAuthorIds(state)
    .slice(2, 6)
    .map((clientId, index) => ({ clientId, point: [5000, 1000, 1000, 88][index] })),
}))

function getSigninData(call: ApiCall): SignData {
  const { missed, claimed, day, ...signs } = getSigninState(call)
  return {
    ...signs,
    clientId: call.member.clientId,
    clientImage: call.member.image,
    continueRate: signs.continueNum ? '68%' : '0%',
    missNum: missed.length,
    patchSignPoint: MISSED_DAY_PRICE_POINTS,
    patchSignTime: missed,
    buySignPoint: EXTRA_DRAW_PRICE_POINTS,
    taskCount: getOpenTasks(call).length,
  }
}

function handleDailySignin(call: ApiCall) {
  const signs = getSigninState(call)
  if (signs.todaySign) throw new RequestError('今天已经签到过了')
  signs.todaySign = true
  signs.continueNum++
  signs.chance++
  earn(call, 'point', SIGNIN_REWARD_POINTS, '每日签到')
}

function patchSign(call: ApiCall) {
  const signs = getSigninState(call)
  if (!signs.missed.length) throw new RequestError('没有漏签的日子')
  spend(call, 'point', MISSED_DAY_PRICE_POINTS, '补签')
  signs.missed.shift()
  signs.continueNum++
}

function spinWheel(call: ApiCall) {
  const signs = getSigninState(call)
  if (signs.haveUsed >= signs.chance) throw new RequestError('抽奖机会已用完')
  signs.haveUsed++
  const { draws, winners } = getSharedWheelState(call)
  const type = wheelOutcomes[draws % wheelOutcomes.length]
  getSharedWheelState(call).draws++
  if (type === nothing) return { type, title: '', point: 0 }
  if (!(type in prizes)) return drawTask(call, type)
  earn(call, 'point', prizes[type], '幸运转盘')
  winners.push({ clientId: call.member.clientId, point: prizes[type] })
  return { type, title: '', point: prizes[type] }
}

function buyChance(call: ApiCall) {
  const signs = getSigninState(call)
  const count = call.number('chance')
  if (count < 1 || count > signs.leftBuyChance) throw new RequestError('今天的购买次数已经用完了')
  spend(call, 'point', EXTRA_DRAW_PRICE_POINTS * count, '购买抽奖机会')
  signs.leftBuyChance -= count
  signs.chance += count
  const { leftBuyChance, chance, haveUsed } = signs
  return { leftBuyChance, chance, haveUsed }
}

const getTopWinners = (call: ApiCall) =>
  getSharedWheelState(call).winners.map(({ clientId, point }, index): TopTaskWinner => {
    const { clientName, clientImage } = getAuthorFields(call, clientId)
    return { pointSignActivityTaskClientId: FIRST_WINNER_ID + index, clientId, clientName, clientImage, point }
  })

const sevenDayRewards = [5, 5, 10, 10, 20, 20, 50]

function getSevenDayRewardData(call: ApiCall): SevenSignData {
  const { today, count } = getSigninState(call).claimed
  return {
    todaySign: today,
    isShow: !today,
    continueNum: count,
    signPoint: sevenDayRewards,
    todayPoint: sevenDayRewards[today ? count - 1 : count],
  }
}

function claimSevenDayReward(call: ApiCall) {
  const { claimed } = getSigninState(call)
  if (claimed.today) throw new RequestError('今天已经领取过了')
  earn(call, 'point', sevenDayRewards[claimed.count], '7天奖励')
  claimed.today = true
  claimed.count++
  return getSevenDayRewardData(call)
}

export const signinHandlers: RequestHandlers = {
  'GET /sign/getClientSign': getSigninData,
  'GET /sign/sign': handleDailySignin,
  'GET /sign/patchSign': patchSign,
  'GET /sign/drawTask': spinWheel,
  'POST /sign/buyChance': buyChance,
  'GET /sign/getTodayTopTaskClient': getTopWinners,
  'GET /sevensign/getClientSign': getSevenDayRewardData,
  'GET /sevensign/sign': claimSevenDayReward,
}
