import type { List } from 'immutable'
import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { type ApiResponse, http } from '@/core/http/http'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { lasting } from '@/core/list/lasting'
import { acceptLatestPrice } from '@/core/purchase/acceptPrice'
import { sendOnce } from '@/core/sending/sendOnce'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { MulboPayment } from './MulboPayment'
import type { DrawnTask, SignData, TopTaskWinner } from './signinTypes'

/** All screens share it. */
const openSign = lasting((owner) => {
  const sign = new LoadedRecord<SignData>(owner, '/sign/getClientSign')
  sign.set(toImmutable({ todaySign: false }))
  return sign
})

/** What is left of today's free draws. */
export const freeDraws = (data: Immutable<SignData>) =>
  Math.max((data.get('chance') ?? 0) - (data.get('haveUsed') ?? 0), 0)

/**
 * Does what counts only once, at the price that the user has read. When the answer is lost, the member of the sign-in
 * that this changes tells whether it is done. Gives whether it is.
 */
async function act(
  model: { signData: LoadedRecord<SignData>; isOnTop(): boolean },
  member: 'todaySign' | 'missNum' | 'leftBuyChance',
  send: () => Promise<ApiResponse<Partial<SignData>>>,
  price?: 'patchSignPoint' | 'buySignPoint',
) {
  const { signData } = model
  const former = signData.get().get(member)
  if (price && !(await acceptLatestPrice(model, signData, (sign) => sign.get(price)))) return false
  const done = await sendOnce<Partial<SignData>>(`sign ${member}`, {
    words: former,
    send,
    async find() {
      if (!(await signData.fetchOnTap())) return
      return signData.get().get(member) === former ? null : {}
    },
  })
  // What was asked before is out of date, also when nothing has come with the answer.
  signData.setItem(signData.get().merge(toImmutable(done?.data ?? {})))
  return Boolean(done)
}

/** Today's sign-in and its lucky wheel. */
export const signinWheelModel = Models.createClass({
  signData: slot<LoadedRecord<SignData>>(),
  /** Nothing until they have come. */
  topTasks: slot<List<Immutable<TopTaskWinner & { key: number }>> | undefined>(),
  signing: slot<MulboPayment>(),
  drawing: slot<MulboPayment>(),

  initialize() {
    this.signData = openSign(this)
    this.signing = new MulboPayment(this, 'sign', () => this.fetchClientSignData())
    // The page asks for the fresh state when the wheel stands still.
    this.drawing = new MulboPayment(this, 'draw', async () => {})
  },

  /** Gives whether the fresh state has come. */
  fetchClientSignData() {
    return this.signData.fetch()
  },
  get loading(): LoadedRecord<SignData>['loading'] {
    return this.signData.loading
  },

  async fetchTodayTopTask() {
    const winners = await ask<TopTaskWinner[]>('/sign/getTodayTopTaskClient')
    if (!winners) return
    this.topTasks = toImmutable(winners.map((row) => ({ ...row, key: row.pointSignActivityTaskClientId })))
    this.change()
  },

  /** Resolves to whether today is signed. The fresh state comes later. */
  sign() {
    return this.signing.run(() => act(this, 'todaySign', () => http.getOnTap('/sign/sign')))
  },

  /** Signs a missed day, for Mulbo. */
  patchSign() {
    return this.signing.run(() => act(this, 'missNum', () => http.getOnTap('/sign/patchSign'), 'patchSignPoint'))
  },

  /** Draws once. A draw that the service refuses has used up nothing. */
  async drawTask() {
    // Nobody can tell afterwards what an unanswered draw has brought.
    const drawn = await sendOnce('draw', {
      send: () => http.getOnTap<DrawnTask>('/sign/drawTask'),
      look: () => this.fetchClientSignData(),
    })
    if (!drawn) return
    const { signData } = this
    const data = signData.get()
    signData.setItem(data.set('haveUsed', (data.get('haveUsed') ?? 0) + 1))
    signData.change()
    const { data: task } = drawn
    return { task, leftBuyChance: data.get('leftBuyChance') ?? 0, leftUseChance: freeDraws(signData.get()) }
  },

  /** Pays for one more draw. Gives whether there is one. */
  buyChance() {
    return act(this, 'leftBuyChance', () => http.post('/sign/buyChance', { chance: 1 }), 'buySignPoint')
  },

  /** Draws, with Mulbo when the free draws are used up. Resolves to nothing when there was no draw. */
  buyChanceAndDrawTask(isOfferedFree: boolean) {
    return this.drawing.run(async () => {
      const data = this.signData.get()
      if (!freeDraws(data)) {
        if (!data.get('leftBuyChance')) return message('今天的购买次数已经用完了哦，明天继续吧~')
        // Nobody pays for a draw that was free when it was tapped: now the page shows its price.
        if (isOfferedFree || !(await this.buyChance())) return
      }
      return this.drawTask()
    })
  },

  getSignData() {
    return this.signData.get()
  },

  getTodayTopTasks() {
    return this.topTasks
  },
})
export type signinWheelModel = InstanceType<typeof signinWheelModel>
