import type { List } from 'immutable'
import { declareField, Models } from '@/core/framework/createClass'
import { fetchData, sendToServer } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { createSharedStateGetter } from '@/core/list/sharedState'
import { format, parseServerTime } from '@/core/util/dates'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { MulboPayment } from './MulboPayment'
import type { SignData, TopTaskWinner, WheelDrawResult } from './signinTypes'

type CheckIn = Immutable<SignData>

const getSharedCheckIn = createSharedStateGetter((owner) => new LoadedRecord<SignData>(owner, '/sign/getClientSign'))

export const getFreeDrawCount = (sign: CheckIn) => Math.max((sign.get('chance') ?? 0) - (sign.get('haveUsed') ?? 0), 0)

/** Prices in Mulbo (the app's points), with defaults in case the server doesn't send them. */
export const getDrawPrice = (sign: CheckIn) => sign.get('buySignPoint') || 15
export const getMissedDayPrice = (sign: CheckIn) => sign.get('patchSignPoint') || 50

export function formatFirstMissedDay(sign: CheckIn) {
  const day = sign.get('patchSignTime')?.first()
  return day ? format(parseServerTime(day), 'MM月dd日') : ''
}

const toMissedDayOffer = (sign: CheckIn) => ({
  price: getMissedDayPrice(sign),
  details: { 补签日期: formatFirstMissedDay(sign) },
  obstacle: sign.get('missNum') ? undefined : '没有漏签的日子了',
})

function toDrawOffer(sign: CheckIn) {
  if (getFreeDrawCount(sign)) return { price: 0 }
  const canBuy = Boolean(sign.get('leftBuyChance'))
  return { price: getDrawPrice(sign), obstacle: canBuy ? undefined : '今天的购买次数已经用完了哦，明天继续吧~' }
}

/** The daily check-in and its lucky wheel. */
export const signinWheelModel = Models.createClass({
  signData: declareField<LoadedRecord<SignData>>(),
  /** Users who have won something on the lucky wheel today. */
  topTasks: declareField<List<Immutable<TopTaskWinner & { key: number }>> | undefined>(),
  missedDayPayment: declareField<MulboPayment<SignData>>(),
  drawPayment: declareField<MulboPayment<SignData>>(),

  initialize() {
    this.signData = getSharedCheckIn(this)
    const record = this.signData
    this.missedDayPayment = new MulboPayment(this, { record, name: 'patch', toOffer: toMissedDayOffer })
    // Don't refresh after a draw: the page reloads the data itself when the wheel has stopped turning.
    this.drawPayment = new MulboPayment(this, {
      record,
      name: 'chance',
      toOffer: toDrawOffer,
      refresh: async () => {},
    })
  },

  fetchClientSignData() {
    return this.signData.fetch()
  },
  get loading(): LoadedRecord<SignData>['loading'] {
    return this.signData.loading
  },

  async fetchTodayTopTask() {
    const winners = await fetchData<TopTaskWinner[] | null>('/sign/getTodayTopTaskClient')
    if (winners === undefined) return
    // Null means that nobody has won anything yet today.
    this.topTasks = toImmutable((winners ?? []).map((row) => ({ ...row, key: row.pointSignActivityTaskClientId })))
    this.change()
  },

  /**
   * Checks in for today. Resolves to true if that succeeded. Then reloads the data in any case: if the response was
   * lost, the user may be checked in anyway.
   */
  async sign() {
    const isSigned = await sendToServer.get('/sign/sign')
    if (isSigned) this.signData.set(this.signData.get().set('todaySign', true))
    this.fetchClientSignData()
    return isSigned
  },

  /** Pays Mulbo (points) to make up for a day without a check-in. Pass the data that the confirmation dialog showed. */
  patchSign(shownCheckIn: CheckIn) {
    return this.missedDayPayment.run(shownCheckIn, () => sendToServer.get('/sign/patchSign'))
  },

  /** Makes one draw on the lucky wheel. The draw is only used up if the server accepts the request. */
  async drawTask() {
    const task = await fetchData.onTap<WheelDrawResult>('/sign/drawTask')
    if (!task) return
    const { signData } = this
    const sign = signData.get().update('haveUsed', (used = 0) => used + 1)
    signData.setItem(sign)
    signData.change()
    return {
      task,
      sign,
      leftUseChance: getFreeDrawCount(sign),
      leftBuyChance: sign.get('leftBuyChance') ?? 0,
      chancePoint: getDrawPrice(sign),
    }
  },

  /**
   * Makes one draw on the lucky wheel, and pays for it with Mulbo (points) if no free draw is left. Pass the data that
   * the user saw on the page or in a dialog. Resolves to undefined if no draw was made.
   */
  buyChanceAndDrawTask(shownCheckIn: CheckIn) {
    return this.drawPayment.run(shownCheckIn, async ({ price }) => {
      if (price) {
        const bought = await fetchData.post<Partial<SignData>>('/sign/buyChance', { chance: 1 })
        if (!bought) return
        this.signData.setItem(this.signData.get().merge(toImmutable(bought)))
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
