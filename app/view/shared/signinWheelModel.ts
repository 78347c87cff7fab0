import type { List } from 'immutable'
import { Models, slot } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { type ApiResponse, http } from '@/core/http/http'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { lasting } from '@/core/list/lasting'
import { sendOnce } from '@/core/sending/sendOnce'
import { format, readTime } from '@/core/util/dates'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { serviceTime } from '@/core/util/serviceTime'
import { MulboPayment, type Pay } from './MulboPayment'
import type { DrawnTask, SignData, TopTaskWinner } from './signinTypes'

type Sign = Immutable<SignData>

/** All screens share it. */
const openSign = lasting((owner) => new LoadedRecord<SignData>(owner, '/sign/getClientSign'))

/** What is left of today's free draws. */
export const freeDraws = (sign: Sign) => Math.max((sign.get('chance') ?? 0) - (sign.get('haveUsed') ?? 0), 0)

/** In Mulbo, also when the service leaves them out. */
export const drawPrice = (sign: Sign) => sign.get('buySignPoint') || 15
export const patchPrice = (sign: Sign) => sign.get('patchSignPoint') || 50

/** The first of the missed days, such as "03月05日". */
export function getMissedDay(sign: Sign) {
  const day = sign.get('patchSignTime')?.first()
  return day ? format(readTime(day), 'MM月dd日') : ''
}

const toPatchOffer = (sign: Sign) => ({
  price: patchPrice(sign),
  details: { 补签日期: getMissedDay(sign) },
  obstacle: sign.get('missNum') ? undefined : '没有漏签的日子了',
})

function toDrawOffer(sign: Sign) {
  if (freeDraws(sign)) return { price: 0 }
  const canBuy = Boolean(sign.get('leftBuyChance'))
  return { price: drawPrice(sign), obstacle: canBuy ? undefined : '今天的购买次数已经用完了哦，明天继续吧~' }
}

/** Pays once. When the answer is lost, the member of the sign-in that this changes tells whether it is done. */
async function payFor(
  member: 'missNum' | 'leftBuyChance',
  signData: LoadedRecord<SignData>,
  pay: Pay,
  send: () => Promise<ApiResponse<Partial<SignData>>>,
) {
  /** Another day begins with another count. */
  const getState = () => `${format(new Date(serviceTime()), 'MM-dd')} ${signData.get().get(member)}`
  const paid = await pay<Partial<SignData>, string>({
    words: getState(),
    send,
    find: async (_isNew, former) => {
      if (!(await signData.fetchOnTap())) return
      return getState() === former ? null : {}
    },
  })
  // What was asked before is out of date, also when nothing has come with the answer.
  signData.setItem(signData.get().merge(toImmutable(paid?.data ?? {})))
  return Boolean(paid)
}

/** Today's sign-in and its lucky wheel. */
export const signinWheelModel = Models.createClass({
  signData: slot<LoadedRecord<SignData>>(),
  /** Nothing until they have come. */
  topTasks: slot<List<Immutable<TopTaskWinner & { key: number }>> | undefined>(),
  patching: slot<MulboPayment<SignData>>(),
  drawing: slot<MulboPayment<SignData>>(),

  initialize() {
    this.signData = openSign(this)
    const sale = { foundIn: '我的Mulbo', record: this.signData }
    this.patching = new MulboPayment(this, { ...sale, name: 'patch', toOffer: toPatchOffer })
    // The page asks for the fresh state when the wheel stands still.
    this.drawing = new MulboPayment(this, { ...sale, name: 'chance', toOffer: toDrawOffer, refresh: async () => {} })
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
  async sign() {
    const { signData } = this
    const signed = await sendOnce<unknown>('sign', {
      send: () => http.getOnTap('/sign/sign'),
      find: async () => ((await signData.fetchOnTap()) ? signData.get().get('todaySign') || null : undefined),
    })
    if (signed) signData.setItem(signData.get().set('todaySign', true))
    signData.change()
    this.fetchClientSignData()
    return Boolean(signed)
  },

  /** Signs a missed day, for Mulbo. `read` is what the question was drawn from. */
  patchSign(read: Sign) {
    return this.patching.run(read, (pay) =>
      payFor('missNum', this.signData, pay, () => http.getOnTap('/sign/patchSign')),
    )
  },

  /** Draws once. A draw that the service refuses has used up nothing. */
  async drawTask() {
    // Nobody can tell afterwards what an unanswered draw has brought.
    const drawn = await sendOnce('draw', {
      send: () => http.getOnTap<DrawnTask>('/sign/drawTask'),
      reload: () => this.fetchClientSignData(),
      advice: '没有收到回复，可能已经抽过了。\n请看一看“我的任务”和“我的Mulbo”',
    })
    if (!drawn) return
    const { signData } = this
    const sign = signData.get().update('haveUsed', (used = 0) => used + 1)
    signData.setItem(sign)
    signData.change()
    return {
      task: drawn.data,
      sign,
      leftUseChance: freeDraws(sign),
      leftBuyChance: sign.get('leftBuyChance') ?? 0,
      chancePoint: drawPrice(sign),
    }
  },

  /**
   * Draws, with Mulbo when the free draws are used up. `read` is the sign-in that the user has read on the page or in a
   * dialog. Resolves to nothing when there was no draw.
   */
  buyChanceAndDrawTask(read: Sign) {
    return this.drawing.run(read, async (pay, { price }) => {
      const buyChance = () => http.post<Partial<SignData>>('/sign/buyChance', { chance: 1 })
      if (price && !(await payFor('leftBuyChance', this.signData, pay, buyChance))) return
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
