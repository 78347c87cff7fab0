import { List } from 'immutable'
import { message } from '@/core/dialog/message'
import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { type ApiResponse, http, isUnanswered } from '@/core/http/http'
import { onUserLeave } from '@/core/session/userState'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { MulboPayment } from './MulboPayment'
import type { DrawnTask, SignData, TopTaskWinner } from './signinTypes'

const UNKNOWN: Immutable<SignData> = toImmutable({ todaySign: false })

/** All screens share it. */
let signData = UNKNOWN
/** How often the user has signed, bought or drawn. What was asked before the last time is out of date. */
let deeds = 0
/** No answer came to one of them, so it may have gone through. */
let isUnclear = false

onUserLeave(() => {
  signData = UNKNOWN
  isUnclear = false
})

/** What is left of today's free draws. */
export const freeDraws = (data: Immutable<SignData>) =>
  Math.max((data.get('chance') ?? 0) - (data.get('haveUsed') ?? 0), 0)

/** Waits for the answer to what the user does. After a failure the user has read why. */
async function act<T>(request: Promise<ApiResponse<T>>) {
  const answer = await request
  deeds++
  isUnclear ||= isUnanswered(answer)
  if (answer.code !== 0) message(answer.msg)
  return answer
}

/** Today's sign-in and its lucky wheel. */
export const signinWheelModel = Models.createClass({
  topTasks: List<Immutable<TopTaskWinner & { key: number }>>(),
  /** The last load of the sign-in was refused or never answered. */
  hasFailed: false,
  signing: slot<MulboPayment>(),
  drawing: slot<MulboPayment>(),

  initialize() {
    const change = () => this.change()
    this.signing = new MulboPayment('sign', () => this.fetchClientSignData(), change)
    // The page asks for the fresh state when the wheel stands still.
    this.drawing = new MulboPayment('draw', async () => {}, change)
  },

  async fetchClientSignData(get = http.get) {
    const deedsBefore = deeds
    const answer = await get<SignData>('/sign/getClientSign')
    this.hasFailed = !answer.data
    if (answer.code !== 0) message(answer.msg)
    else if (deeds === deedsBefore) {
      isUnclear = false
      signData = answer.data ? toImmutable(answer.data) : UNKNOWN
    }
    this.change()
    return answer
  },

  async fetchTodayTopTask() {
    const winners = await ask<TopTaskWinner[]>('/sign/getTodayTopTaskClient')
    if (!winners) return
    this.topTasks = toImmutable(winners.map((row) => ({ ...row, key: row.pointSignActivityTaskClientId })))
    this.change()
  },

  /** Resolves to whether today is signed. The fresh state comes later. */
  async sign() {
    return (await this.signing.run(() => act(http.getOnTap('/sign/sign'))))?.code === 0
  },

  /** Signs a missed day, for Mulbo. */
  patchSign() {
    return this.signing.run(() => act(http.getOnTap('/sign/patchSign')))
  },

  /** Draws once. A draw that the service refuses has used up nothing. */
  async drawTask() {
    const answer = await act(http.getOnTap<DrawnTask>('/sign/drawTask'))
    if (answer.code === 0) signData = signData.set('haveUsed', (signData.get('haveUsed') ?? 0) + 1)
    this.change()
    return { ...answer, leftBuyChance: signData.get('leftBuyChance') ?? 0, leftUseChance: freeDraws(signData) }
  },

  /** Pays for one more draw. */
  async buyChance() {
    const answer = await act(http.post<SignData>('/sign/buyChance', { chance: 1 }))
    if (answer.code === 0) {
      const { leftBuyChance, chance, haveUsed } = answer.data
      signData = signData.set('leftBuyChance', leftBuyChance).set('chance', chance).set('haveUsed', haveUsed)
    }
    return answer
  },

  /** Draws, with Mulbo when the free draws are used up. Resolves to nothing when there was no draw. */
  buyChanceAndDrawTask(isOfferedFree: boolean) {
    return this.drawing.run(async () => {
      if (isUnclear) await this.fetchClientSignData(http.getOnTap)
      if (isUnclear) return
      if (!freeDraws(signData)) {
        if (!signData.get('leftBuyChance')) return message('今天的购买次数已经用完了哦，明天继续吧~')
        // Nobody pays for a draw that was free when it was tapped: now the page shows its price.
        if (isOfferedFree || (await this.buyChance()).code !== 0) return
      }
      return this.drawTask()
    })
  },

  getSignData: () => signData,

  getTodayTopTasks() {
    return this.topTasks
  },
})
export type signinWheelModel = InstanceType<typeof signinWheelModel>
