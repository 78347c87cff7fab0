import type { List } from 'immutable'
import { declareField, Models } from '@/core/framework/createClass'
import { type ApiResponse, http } from '@/core/http/http'
import { fetchData } from '@/core/http/requests'
import { LoadedRecord } from '@/core/list/LoadedRecord'
import { createSharedStateGetter } from '@/core/list/sharedState'
import { sendOnce } from '@/core/sending/sendOnce'
import { format, parseServerTime } from '@/core/util/dates'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { getServerTime } from '@/core/util/serverTime'
import { MulboPayment, type SendPayment } from './MulboPayment'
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

/**
 * Pays, and makes sure that retries don't pay twice. If the response is lost, reloads the data: the payment went
 * through if `changedField` has changed.
 */
async function payOnce(
  changedField: 'missNum' | 'leftBuyChance',
  signData: LoadedRecord<SignData>,
  pay: SendPayment,
  send: () => Promise<ApiResponse<Partial<SignData>>>,
) {
  /**
   * Returns a text that changes when a payment goes through. It contains the date, because the counts start again each
   * day.
   */
  const getState = () => `${format(new Date(getServerTime()), 'MM-dd')} ${signData.get().get(changedField)}`
  const paid = await pay<Partial<SignData>, string>({
    content: getState(),
    send,
    find: async (_isNew, former) => {
      if (!(await signData.fetchOnTap())) return
      return getState() === former ? null : {}
    },
  })
  // Call `setItem` even if there is no data to merge: it also repeats pending requests that were sent before the
  // payment, since their responses may be out of date.
  signData.setItem(signData.get().merge(toImmutable(paid?.data ?? {})))
  return Boolean(paid)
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
    const sale = { foundIn: '我的Mulbo', record: this.signData }
    this.missedDayPayment = new MulboPayment(this, { ...sale, name: 'patch', toOffer: toMissedDayOffer })
    // Don't refresh after a draw: the page reloads the data itself when the wheel has stopped turning.
    this.drawPayment = new MulboPayment(this, {
      ...sale,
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
   * Checks in for today. Resolves to true if that succeeded. Also reloads the data, since other fields change with each
   * check-in.
   */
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

  /** Pays Mulbo (points) to make up for a day without a check-in. Pass the data that the confirmation dialog showed. */
  patchSign(shownCheckIn: CheckIn) {
    return this.missedDayPayment.run(shownCheckIn, (pay) =>
      payOnce('missNum', this.signData, pay, () => http.getOnTap('/sign/patchSign')),
    )
  },

  /** Makes one draw on the lucky wheel. The draw is only used up if the server accepts the request. */
  async drawTask() {
    // `sendOnce` gets no `find` function: if the response is lost, no request can tell what the user has won. Instead,
    // a message tells the user where to look.
    const drawn = await sendOnce('draw', {
      send: () => http.getOnTap<WheelDrawResult>('/sign/drawTask'),
      reload: () => this.fetchClientSignData(),
      lostResponseHint: '没有收到回复，可能已经抽过了。\n请看一看“我的任务”和“我的Mulbo”',
    })
    if (!drawn) return
    const { signData } = this
    const sign = signData.get().update('haveUsed', (used = 0) => used + 1)
    signData.setItem(sign)
    signData.change()
    return {
      task: drawn.data,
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
    return this.drawPayment.run(shownCheckIn, async (pay, { price }) => {
      const buyChance = () => http.post<Partial<SignData>>('/sign/buyChance', { chance: 1 })
      if (price && !(await payOnce('leftBuyChance', this.signData, pay, buyChance))) return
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
