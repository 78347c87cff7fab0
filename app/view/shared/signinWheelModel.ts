import { List } from 'immutable'
import { message } from '@/core/dialog/message'
import { Models } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { http, isUnanswered } from '@/core/http/http'
import { onUserLeave } from '@/core/session/userState'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import type { DrawnTask, SignData, TopTaskWinner } from './signinTypes'

const UNKNOWN: Immutable<SignData> = toImmutable({ todaySign: false })

/** All screens share it. */
let signData = UNKNOWN
/** No answer came to a payment, so the user may have paid. */
let isPaymentUnclear = false

onUserLeave(() => {
  signData = UNKNOWN
  isPaymentUnclear = false
})

/** What is left of today's free draws. */
export const freeDraws = (data: Immutable<SignData>) =>
  Math.max((data.get('chance') ?? 0) - (data.get('haveUsed') ?? 0), 0)

/** Today's sign-in and its lucky wheel. */
export const signinWheelModel = Models.createClass({
  topTasks: List<Immutable<TopTaskWinner & { key: number }>>(),
  /** The last load of the sign-in was refused or never answered. */
  hasFailed: false,
  /** A day is being signed. Until the fresh state is there, no other one can be. */
  isSigning: false,

  async fetchClientSignData(get = http.get) {
    const answer = await get<SignData>('/sign/getClientSign')
    this.hasFailed = !answer.data
    if (answer.code === 0) {
      isPaymentUnclear = false
      signData = answer.data ? toImmutable(answer.data) : UNKNOWN
    } else message(answer.msg)
    this.change()
    return answer
  },

  async fetchTodayTopTask() {
    const winners = await ask<TopTaskWinner[]>('/sign/getTodayTopTaskClient')
    if (!winners) return
    this.topTasks = toImmutable(winners.map((row) => ({ ...row, key: row.pointSignActivityTaskClientId })))
    this.change()
  },

  sign() {
    return this.signBy('/sign/sign')
  },

  /** Signs a missed day, for Mulbo. */
  patchSign() {
    return this.signBy('/sign/patchSign')
  },

  /** Resolves to whether the day is signed. The fresh state comes later. */
  async signBy(path: string) {
    if (this.isSigning) return false
    this.isSigning = true
    this.change()
    const answer = await http.getOnTap(path)
    isPaymentUnclear ||= isUnanswered(answer)
    if (answer.code !== 0) message(answer.msg)
    this.fetchClientSignData().finally(() => {
      this.isSigning = false
      this.change()
    })
    return answer.code === 0
  },

  /** Draws once. A draw that the service refuses has used up nothing. */
  async drawTask() {
    const answer = await http.getOnTap<DrawnTask>('/sign/drawTask')
    if (answer.code === 0) signData = signData.set('haveUsed', (signData.get('haveUsed') ?? 0) + 1)
    else message(answer.msg)
    this.change()
    return { ...answer, leftBuyChance: signData.get('leftBuyChance') ?? 0, leftUseChance: freeDraws(signData) }
  },

  /** Pays for one more draw. */
  async buyChance() {
    const answer = await http.post<SignData>('/sign/buyChance', { chance: 1 })
    isPaymentUnclear ||= isUnanswered(answer)
    if (answer.code === 0) {
      const { leftBuyChance, chance, haveUsed } = answer.data
      signData = signData.set('leftBuyChance', leftBuyChance).set('chance', chance).set('haveUsed', haveUsed)
    } else message(answer.msg)
    return answer
  },

  /** Whether it is known what the user has paid for: after a payment without an answer it asks the service. */
  async isSettled() {
    return !isPaymentUnclear || (await this.fetchClientSignData(http.getOnTap)).code === 0
  },

  /** Draws, with Mulbo when the free draws are used up. Resolves to nothing when there was no draw. */
  async buyChanceAndDrawTask() {
    if (!(await this.isSettled())) return
    if (!freeDraws(signData)) {
      if (!signData.get('leftBuyChance')) return message('今天的购买次数已经用完了哦，明天继续吧~')
      if ((await this.buyChance()).code !== 0) return
    }
    return this.drawTask()
  },

  getSignData: () => signData,

  getTodayTopTasks() {
    return this.topTasks
  },
})
export type signinWheelModel = InstanceType<typeof signinWheelModel>
