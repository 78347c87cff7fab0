import { useSyncExternalStore } from 'react'
import { AppState } from 'react-native'
import { confirm, isAgreed } from '@/core/dialog/confirm'
import { type ControllerMembers, slot } from '@/core/framework/createClass'
import { prompts } from '@/core/overlay/prompts'
import { loginState } from '@/core/session/loginState'
import { delay } from '@/core/util/delay'
import { message } from '@/core/util/message'
import { announce, getLedger, onPurchase } from './ledger'
import { agreeOn, type Offer } from './offer'
import type { Payment } from './payBridge'

export { onPurchase } from './ledger'

/** Some payment apps never answer. After the user's return they have this long. */
const ANSWER_TIME = 5000
/** An order that waits for another payment says so this often, and as many times. */
const [WAIT, WAITS] = [3000, 5]

export interface Purchase {
  /** Names what is bought among everything on sale, such as "course 501". */
  item: string
  /** Of what kind it is, for lists that show only some purchases. */
  kind?: number
  /** What the user has read. */
  read: Offer
  /** Asks the service for the offer of now. Nothing when there was no answer, of which the user has read. */
  load(): Promise<(Offer & { isOwned: boolean }) | undefined>
  /** Asks what else the user gets with it, such as the courses of a series. Nothing when there was no answer. */
  getParts?(): Promise<string[] | undefined>
  /** The same for what doesn't come with it, but makes it cheaper for who has bought that already. */
  getDeducted?(): Promise<string[] | undefined>
  /**
   * Sends the order for what the user has agreed to, which may have become free by now. Gives the payment that is left
   * to do (see `payBridge`), or true when the order was all, as for what is free. Anything else is a failure, of
   * which the user has read: whether the order has arrived is asked then, unless it was "refused".
   */
  order(offer: Offer): Promise<Payment | boolean | 'refused' | undefined>
  /** Whether the user is still where the purchase began: a payment app doesn't open over another screen. */
  isOnTop(): boolean
  /** Runs once, as soon as the user owns it. That may be after the purchase has ended, and on any screen. */
  onOwned?(): void
}

/**
 * Buys something, one purchase of it at a time, whatever screen asks. The service is asked before each payment and
 * after each that failed, so nobody pays for what they own, or on terms that they have not read. Settles when another
 * try may begin.
 *
 *     buy({ item: 'guide', read, load, order: payBridge.wechat('/course/buyNewbieGuideCourse'), isOnTop, onOwned })
 */
export const buy = (purchase: Purchase) => prompts.waitFor(proceed(purchase))

const getNone = async (): Promise<string[] | undefined> => []

async function proceed(purchase: Purchase) {
  const { item, kind, read, load, getParts = getNone, getDeducted = getNone, order, isOnTop, onOwned } = purchase
  const ledger = getLedger()
  /** The user owns it by now, or has left. */
  const isOver = () => ledger !== getLedger() || ledger.isBought(item)
  let parts: string[] = []
  const own = (stage: 'paid' | 'known') => {
    if (ledger.isBought(item)) return
    ledger.set(item, stage, { parts, kind })
    ledger.underway.delete(item)
    announce()
  }
  const loadForSale = async () => {
    // Somebody else may have logged in. What they own is not the buyer's.
    const offer = isOver() ? undefined : await load()
    if (offer?.isOwned) own('known')
    return isOver() ? undefined : offer
  }

  if (ledger.underway.has(item)) return
  if (onOwned) ledger.buyers.set(item, onOwned)
  ledger.underway.set(item, [])
  announce()
  try {
    await ledger.isRead
    if (ledger.isBought(item)) return announce()
    const [brought, deducted] = await Promise.all([getParts(), getDeducted()])
    if (!brought || !deducted) return
    parts = brought
    const related = [...brought, ...deducted]
    if (!(await areConfirmed(item, related, isOnTop))) return
    ledger.underway.set(item, parts)

    const unsettled = ledger.find('open', [item, ...related])
    if (unsettled.length) {
      if ((await loadForSale()) && isOnTop()) askAgain(purchase, unsettled)
      return
    }
    const offer = await agreeOn(read, loadForSale, isOnTop)
    if (!offer || isOver()) return

    const payment = await order(offer)
    // Who corrects a wrong password need not wait.
    if (payment === 'refused') return
    if (payment === true) own('known')
    // The payment of an earlier try may have come through by now.
    if (isOver()) return
    if (typeof payment === 'function') {
      // The phone may end the app before the answer is there.
      await ledger.set(item, 'open', { parts, kind })
      await settle(payment(isOnTop), own, () => ledger.close([item]))
    }
    if (!isOver() && (await load())?.isOwned) own('known')
    if (!isOver() && ledger.find('open', [item]).length) message('还没有收到付款结果，请稍后再看')
  } finally {
    if (ledger.underway.delete(item)) announce()
    // While nobody knows how a payment has ended, it may still bring it.
    if (!ledger.find('open', [item]).length) ledger.buyers.delete(item)
  }
}

/**
 * What the user has of a series already makes it cheaper, but only once the service knows of that payment, and a course
 * comes with its series: the order waits for payments that are under way, or that the service has yet to hear of.
 * Should that take too long, the user decides. Gives whether the order may be sent.
 */
async function areConfirmed(item: string, parts: string[], isOnTop: () => boolean) {
  const ledger = getLedger()
  const isWaiting = () => ledger.hasRival(item, parts) || ledger.find('paid', parts).length > 0
  for (let times = 0; isWaiting() && times < WAITS; times++) {
    if (!isOnTop()) return false
    message('有课程的付款正在确认，请稍等')
    await delay(WAIT)
  }
  if (!isWaiting()) return true
  if (!isOnTop()) return false
  return isAgreed('上一笔付款还没有确认，现在购买不会减去已付的金额。建议稍后再买，仍要现在购买吗？', {
    ok: '仍要购买',
  })
}

/** Nobody but the user knows how earlier payments have ended. */
const askAgain = (purchase: Purchase, unsettled: string[]) =>
  confirm('上次付款还没有结果。如果已经付过，请稍等，不用再付。确定没有付过，要重新支付吗？', async () => {
    await getLedger().close(unsettled)
    buy(purchase)
  })

/** Waits for the payment as long as that makes sense. What it tells later still counts. */
const settle = (payment: ReturnType<Payment>, own: (stage: 'paid' | 'known') => void, close: () => void) =>
  new Promise<void>((resolve) => {
    let timer: ReturnType<typeof setTimeout>
    const returning = AppState.addEventListener('change', (state) => {
      clearTimeout(timer)
      if (state === 'active') timer = setTimeout(end, ANSWER_TIME)
    })
    const end = () => {
      clearTimeout(timer)
      returning.remove()
      resolve()
    }
    payment
      .then(
        (stage) => {
          if (stage) own(stage)
          else if (stage === false) close()
        },
        (error) => {
          close()
          message(error.message || '支付失败，请重试')
        },
      )
      .finally(end)
  })

/** Whether the user has bought it. The service's own records may say so much later. */
export const isBought = (item: string) => getLedger().isBought(item)

/** What the user has paid for, but the service doesn't know it yet: all of it, or what is of one kind. */
export function getUnconfirmed(kind?: number) {
  const ledger = getLedger()
  return ledger.find('paid').filter((item) => kind === undefined || ledger.getKind(item) === kind)
}

/** What the user may have paid for, since the payment got no answer: all of it, or what brings any of the items. */
export const getUnanswered = (items?: string[]) => getLedger().find('open', items)

/**
 * Takes what the service says of an item: once it knows of a payment, the phone need not keep that. From then on
 * `isBought` counts what was paid in earlier runs of the app, too.
 */
export async function reconcile(item: string, isOwned: boolean) {
  const ledger = getLedger()
  await ledger.isRead
  if (isOwned) await ledger.confirm(item)
}

interface Follower extends ControllerMembers {
  endPurchases(): void
  onPurchase?(): void
}

/**
 * For `uses` of a controller: its screen is drawn again when any purchase begins, ends or is confirmed by the service.
 * While it is in front, its `onPurchase` runs then, too, to load what only buyers get.
 */
export const followsPurchases = {
  endPurchases: slot<() => void>(),
  initialize(this: Follower) {
    this.endPurchases = onPurchase(() => {
      this.__update()
      // Who has just logged out owns nothing, and isn't asked to log in.
      if (loginState.getClientId() && this.isOnTop()) this.onPurchase?.()
    })
  },
  onDestroy(this: { endPurchases: () => void }) {
    this.endPurchases()
  },
}

/** Redraws the component when a purchase of the item begins or ends, on whatever screen that is. */
export function usePurchase(item: string) {
  const isBuying = useSyncExternalStore(onPurchase, () => getLedger().underway.has(item))
  const isOwned = useSyncExternalStore(onPurchase, () => isBought(item))
  return { isBuying, isBought: isOwned }
}
