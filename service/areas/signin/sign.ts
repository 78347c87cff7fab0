import { type SevenSignData, type SignData, SignTaskType, type TopTaskWinner } from '@/view/shared/signinTypes'
import { type Answers, type Call, Refusal } from '../../call'
import { ownState } from '../../ownState'
import { bakersIn } from '../../shared/lookup'
import { authorOf } from '../../shared/rows'
import { earn, spend } from '../../shared/wallet'
import { signsOf } from './signs'
import { drawTask, openTasks } from './tasks'

const FIRST_WINNER_ID = 15_101
const PATCH_PRICE = 50
const DRAW_PRICE = 20
const SIGN_REWARD = 5
/** What the wheel pays at once. */
const prizes: Record<number, number> = {
  [SignTaskType.prize5000]: 5000,
  [SignTaskType.prize1000]: 1000,
  [SignTaskType.prize88]: 88,
}
const { like, prize88, nothing, follow, share, prize1000, dish, reward, prize5000 } = SignTaskType
/** Everything on the wheel comes up in turn: three draws show a task, a prize and nothing. */
const outcomes = [like, prize88, nothing, follow, share, prize1000, dish, reward, prize5000]

const wheel = ownState((state) => ({
  draws: 0,
  winners: bakersIn(state)
    .slice(2, 6)
    .map((clientId, index) => ({ clientId, point: [5000, 1000, 1000, 88][index] })),
}))

function signData(call: Call): SignData {
  const { missed, claimed, day, ...signs } = signsOf(call)
  return {
    ...signs,
    clientId: call.member.clientId,
    clientImage: call.member.image,
    continueRate: signs.continueNum ? '68%' : '0%',
    missNum: missed.length,
    patchSignPoint: PATCH_PRICE,
    patchSignTime: missed,
    buySignPoint: DRAW_PRICE,
    taskCount: openTasks(call).length,
  }
}

function sign(call: Call) {
  const signs = signsOf(call)
  if (signs.todaySign) throw new Refusal('今天已经签到过了')
  signs.todaySign = true
  signs.continueNum++
  signs.chance++
  earn(call, 'point', SIGN_REWARD, '每日签到')
}

function patchSign(call: Call) {
  const signs = signsOf(call)
  if (!signs.missed.length) throw new Refusal('没有漏签的日子')
  spend(call, 'point', PATCH_PRICE, '补签')
  signs.missed.shift()
  signs.continueNum++
}

function draw(call: Call) {
  const signs = signsOf(call)
  if (signs.haveUsed >= signs.chance) throw new Refusal('抽奖机会已用完')
  signs.haveUsed++
  const { draws, winners } = wheel(call)
  const type = outcomes[draws % outcomes.length]
  wheel(call).draws++
  if (type === nothing) return { type, title: '', point: 0 }
  if (!(type in prizes)) return drawTask(call, type)
  earn(call, 'point', prizes[type], '幸运转盘')
  winners.push({ clientId: call.member.clientId, point: prizes[type] })
  return { type, title: '', point: prizes[type] }
}

function buyChance(call: Call) {
  const signs = signsOf(call)
  const count = call.number('chance')
  if (count < 1 || count > signs.leftBuyChance) throw new Refusal('今天的购买次数已经用完了')
  spend(call, 'point', DRAW_PRICE * count, '购买抽奖机会')
  signs.leftBuyChance -= count
  signs.chance += count
  const { leftBuyChance, chance, haveUsed } = signs
  return { leftBuyChance, chance, haveUsed }
}

const topWinners = (call: Call) =>
  wheel(call).winners.map(({ clientId, point }, index): TopTaskWinner => {
    const { clientName, clientImage } = authorOf(call, clientId)
    return { pointSignActivityTaskClientId: FIRST_WINNER_ID + index, clientId, clientName, clientImage, point }
  })

const dayPoints = [5, 5, 10, 10, 20, 20, 50]

function sevenSignData(call: Call): SevenSignData {
  const { today, count } = signsOf(call).claimed
  return {
    todaySign: today,
    isShow: !today,
    continueNum: count,
    signPoint: dayPoints,
    todayPoint: dayPoints[today ? count - 1 : count],
  }
}

function claimDay(call: Call) {
  const { claimed } = signsOf(call)
  if (claimed.today) throw new Refusal('今天已经领取过了')
  earn(call, 'point', dayPoints[claimed.count], '7天奖励')
  claimed.today = true
  claimed.count++
  return sevenSignData(call)
}

export const signAnswers: Answers = {
  'GET /sign/getClientSign': signData,
  'GET /sign/sign': sign,
  'GET /sign/patchSign': patchSign,
  'GET /sign/drawTask': draw,
  'POST /sign/buyChance': buyChance,
  'GET /sign/getTodayTopTaskClient': topWinners,
  'GET /sevensign/getClientSign': sevenSignData,
  'GET /sevensign/sign': claimDay,
}
