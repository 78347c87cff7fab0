import { useSyncExternalStore } from 'react'
import { AppState } from 'react-native'
import { confirm } from '@/core/dialog/confirm'
import { message } from '@/core/dialog/message'
import { type ControllerMembers, slot } from '@/core/framework/createClass'
import { announce, getLedger, onPurchase } from './ledger'
import type { Payment } from './payBridge'

export { onPurchase } from './ledger'

/** Some payment apps never answer. After the user's return they have this long. */
const ANSWER_TIME = 5000

export interface Purchase {
  /** Names what is bought among everything on sale, such as "course 501". */
  item: string
  /** Asks the service whether the user owns it. Nothing when there was no answer, of which the user has read. */
  isOwned(): Promise<boolean | undefined>
  /** Asks what else the user owns with it, such as the courses of a series. Nothing when there was no answer. */
  getParts?(): Promise<string[] | undefined>
  /**
   * Sends the order. Gives the payment that is left to do (see `payBridge`), or true when the order was all, as with
   * coins or for free. Anything else is a refusal, of which the user has read.
   */
  order(): Promise<Payment | boolean | undefined>
  /** Whether the user is still where the purchase began: a payment app doesn't open over another screen. */
  isOnTop(): boolean
  /** Runs once, as soon as the user owns it. That may be after the purchase has ended, and on any screen. */
  onOwned?(): void
}

/**
 * Buys something, one purchase of it at a time, whatever screen asks. The service is asked before each payment and
 * after each that failed, so nobody pays for what they own. Settles when another try may begin.
 *
 *     buy({ item: 'guide', isOwned, order: payBridge.wechat('/course/buyNewbieGuideCourse'), isOnTop, onOwned })
 */
export async function buy(purchase: Purchase) {
  const { item, isOwned, getParts, order, isOnTop, onOwned } = purchase
  const ledger = getLedger()
  /** The user owns it by now, or has left. */
  const isOver = () => ledger !== getLedger() || ledger.isBought(item)
  let parts: string[] = []
  const own = (stage: 'paid' | 'known' = 'paid') => {
    if (ledger.isBought(item)) return
    ledger.set([item, ...parts], stage)
    ledger.underway.delete(item)
    announce()
    if (ledger === getLedger()) onOwned?.()
  }

  if (ledger.underway.has(item)) return
  ledger.underway.add(item)
  announce()
  try {
    await ledger.isRead
    if (ledger.isBought(item)) return onOwned?.()
    const isHeld = await isOwned()
    if (isHeld) own('known')
    if (isHeld === undefined || isOver()) return
    if (ledger.isOpen(item)) return isOnTop() ? askAgain(purchase) : undefined

    const answer = getParts ? await getParts() : []
    if (!answer || isOver()) return
    parts = answer
    const payment = await order()
    if (payment === true) own()
    // The payment of an earlier try may have come through by now.
    if (isOver()) return
    if (typeof payment === 'function') {
      if (!isOnTop()) return
      // The phone may end the app while another one is in front.
      await ledger.set([item], 'open')
      await settle(payment, own, () => ledger.close(item))
    }
    if (!isOver() && (await isOwned())) own('known')
    if (!isOver() && ledger.isOpen(item)) message('还没有收到付款结果，请稍后再看')
  } finally {
    if (ledger.underway.delete(item)) announce()
  }
}

/** Nobody but the user knows how an earlier payment has ended. */
const askAgain = (purchase: Purchase) =>
  confirm('上次付款还没有结果。如果已经付过，请稍等，不用再付。确定没有付过，要重新支付吗？', async () => {
    await getLedger().close(purchase.item)
    buy(purchase)
  })

/** Waits for the payment app as long as that makes sense. What it tells later still counts. */
const settle = (payment: Payment, own: () => void, close: () => void) =>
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
    payment()
      .then(
        (isPaid) => {
          if (isPaid) own()
          else if (isPaid === false) close()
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

/**
 * Takes what the service says of an item: once it knows of a payment, the phone need not keep that. From then on
 * `isBought` counts what was paid in earlier runs of the app, too.
 */
export async function reconcile(item: string, isOwned: boolean) {
  const ledger = getLedger()
  await ledger.isRead
  if (isOwned) await ledger.confirm(item)
}

/** For `uses` of a controller: its screen is drawn again when any purchase begins or ends. */
export const followsPurchases = {
  endPurchases: slot<() => void>(),
  initialize(this: ControllerMembers & { endPurchases: () => void }) {
    this.endPurchases = onPurchase(() => this.__update())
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
