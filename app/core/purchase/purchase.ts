import { useSyncExternalStore } from 'react'
import { AppState } from 'react-native'
import { askForConfirmation, confirm } from '@/core/dialog/confirm'
import { type BaseController, declareField } from '@/core/framework/createClass'
import { promptQueue } from '@/core/overlay/promptQueue'
import { loginState } from '@/core/session/loginState'
import { delay } from '@/core/util/delay'
import { message } from '@/core/util/message'
import { getLedger, notifyPurchaseListeners, onPurchaseChange } from './ledger'
import { confirmLatestOffer, type Offer } from './offer'
import type { PayFunction } from './payBridge'

export { onPurchaseChange } from './ledger'

/**
 * How long to wait for a result after the user has returned from the payment app, in ms. Some apps never report one.
 */
const PAYMENT_RESULT_TIMEOUT_MS = 5000
/**
 * Before an order, the server must have confirmed earlier payments for related items. The app checks that at this
 * interval, in ms, and up to this number of times.
 */
const [CONFIRMATION_CHECK_INTERVAL_MS, MAX_CONFIRMATION_CHECKS] = [3000, 5]

export interface PurchaseOptions {
  /** Unique name of the item, such as "course 501". */
  item: string
  /** Category of the item, e.g. a course's `ownerType`, by which `getUnconfirmedItems` can filter. */
  kind?: number
  /** The price and terms that the page showed when the user decided to buy the item. */
  seenOffer: Offer
  /**
   * Loads the current price and terms, and whether the user already owns the item. Resolves to undefined after a
   * failure; the error message has already been shown.
   */
  load(): Promise<(Offer & { isOwned: boolean }) | undefined>
  /**
   * Loads the names of items that come with this one, such as the courses of a series. Resolves to undefined after a
   * failure.
   */
  getParts?(): Promise<string[] | undefined>
  /**
   * Loads the names of items that reduce the price if the user already owns them, but don't come with this one.
   * Resolves to undefined after a failure.
   */
  getDiscountItems?(): Promise<string[] | undefined>
  /**
   * Sends the order. `offer` has the price to which the user has agreed, which may be 0. Resolves to the function that
   * pays the order (see `payBridge`), or to true if there is nothing to pay.
   *
   * After a failure, shows an error message and resolves to false or undefined. `buy` then checks whether the server
   * has received the order anyway. If the server has rejected the order, resolve to "refused" to skip this check.
   */
  order(offer: Offer): Promise<PayFunction | boolean | 'refused' | undefined>
  /** Returns whether the user is still on the page where the purchase started. If not, no payment app is opened. */
  isOnTop(): boolean
  /** Called once, as soon as the user owns the item, which may be after `buy` has resolved and on another screen. */
  onOwned?(): void
}

/**
 * Buys an item. Does nothing if a purchase of the same item is already pending, on any screen. Checks with the server
 * before each payment and after each failed one, so that users never pay for an item that they already own, or a price
 * that they haven't seen. Resolves when the user can try again:
 *
 *     buy({ item: 'guide', seenOffer, load, order: payBridge.wechat('/course/buyNewbieGuideCourse'), isOnTop })
 */
export const buy = (purchase: PurchaseOptions) => promptQueue.pauseDuring(runPurchase(purchase))

const loadNoItems = async (): Promise<string[] | undefined> => []

async function runPurchase(purchase: PurchaseOptions) {
  const {
    item,
    kind,
    seenOffer,
    load,
    getParts = loadNoItems,
    getDiscountItems = loadNoItems,
    order,
    isOnTop,
    onOwned,
  } = purchase
  const ledger = getLedger()
  /** Whether the purchase has to stop, because the user owns the item by now or has logged out. */
  const isOver = () => ledger !== getLedger() || ledger.isBought(item)
  let parts: string[] = []
  const markAsOwned = (stage: 'paid' | 'known') => {
    if (ledger.isBought(item)) return
    ledger.set(item, stage, { parts, kind })
    ledger.pendingItems.delete(item)
    notifyPurchaseListeners()
  }
  const loadForSale = async () => {
    // After a change of users, the server would tell what the new user owns, not the buyer.
    const offer = isOver() ? undefined : await load()
    if (offer?.isOwned) markAsOwned('known')
    return isOver() ? undefined : offer
  }

  if (ledger.pendingItems.has(item)) return
  if (onOwned) ledger.ownershipCallbacks.set(item, onOwned)
  ledger.pendingItems.set(item, [])
  notifyPurchaseListeners()
  try {
    await ledger.restored
    if (ledger.isBought(item)) return notifyPurchaseListeners()
    const [includedItems, discountItems] = await Promise.all([getParts(), getDiscountItems()])
    if (!includedItems || !discountItems) return
    parts = includedItems
    const related = [...includedItems, ...discountItems]
    if (!(await waitForRelatedPayments(item, related, isOnTop))) return
    ledger.pendingItems.set(item, parts)

    const possiblyPaidItems = ledger.findItems('open', [item, ...related])
    if (possiblyPaidItems.length) {
      if ((await loadForSale()) && isOnTop()) confirmAndPayAgain(purchase, possiblyPaidItems)
      return
    }
    const offer = await confirmLatestOffer(seenOffer, loadForSale, isOnTop)
    if (!offer || isOver()) return

    const payment = await order(offer)
    // The server has rejected the order, e.g. because of a wrong password for a live lesson: let the user try again.
    if (payment === 'refused') return
    if (payment === true) markAsOwned('known')
    // The payment of an earlier try may have succeeded meanwhile.
    if (isOver()) return
    if (typeof payment === 'function') {
      // Store the purchase before the payment starts: the system may close the app while the payment app is open.
      await ledger.set(item, 'open', { parts, kind })
      await waitForPaymentResult(payment(isOnTop), markAsOwned, () => ledger.removeUnpaid([item]))
    }
    if (!isOver() && (await load())?.isOwned) markAsOwned('known')
    if (!isOver() && ledger.findItems('open', [item]).length) message('还没有收到付款结果，请稍后再看')
  } finally {
    if (ledger.pendingItems.delete(item)) notifyPurchaseListeners()
    // Keep the callback while the result of a payment is unknown: it may still succeed.
    if (!ledger.findItems('open', [item]).length) ledger.ownershipCallbacks.delete(item)
  }
}

/**
 * Waits until the server has confirmed all payments for related items, such as the courses of a series. An order sent
 * earlier could make the user pay twice: the server wouldn't know yet what they own. If the confirmation takes too
 * long, asks the user whether to order anyway. Resolves to true if the order may be sent.
 */
async function waitForRelatedPayments(item: string, parts: string[], isOnTop: () => boolean) {
  const ledger = getLedger()
  const isWaiting = () => ledger.hasOverlappingPurchase(item, parts) || ledger.findItems('paid', parts).length > 0
  for (let times = 0; isWaiting() && times < MAX_CONFIRMATION_CHECKS; times++) {
    if (!isOnTop()) return false
    message('有课程的付款正在确认，请稍等')
    await delay(CONFIRMATION_CHECK_INTERVAL_MS)
  }
  if (!isWaiting()) return true
  if (!isOnTop()) return false
  return askForConfirmation('上一笔付款还没有确认，现在购买不会减去已付的金额。建议稍后再买，仍要现在购买吗？', {
    ok: '仍要购买',
  })
}

/**
 * Called if the result of an earlier payment is unknown. Asks the user to confirm that they haven't paid, and then
 * starts the purchase again.
 */
const confirmAndPayAgain = (purchase: PurchaseOptions, possiblyPaidItems: string[]) =>
  confirm('上次付款还没有结果。如果已经付过，请稍等，不用再付。确定没有付过，要重新支付吗？', async () => {
    await getLedger().removeUnpaid(possiblyPaidItems)
    buy(purchase)
  })

/**
 * Waits for the result of the payment, but only for some seconds after the user has returned from the payment app. A
 * later result is still recorded.
 */
const waitForPaymentResult = (
  payment: ReturnType<PayFunction>,
  onPaid: (stage: 'paid' | 'known') => void,
  onNotPaid: () => void,
) =>
  new Promise<void>((resolve) => {
    let timer: ReturnType<typeof setTimeout>
    const returning = AppState.addEventListener('change', (state) => {
      clearTimeout(timer)
      if (state === 'active') timer = setTimeout(end, PAYMENT_RESULT_TIMEOUT_MS)
    })
    const end = () => {
      clearTimeout(timer)
      returning.remove()
      resolve()
    }
    payment
      .then(
        (stage) => {
          if (stage) onPaid(stage)
          else if (stage === false) onNotPaid()
        },
        (error) => {
          onNotPaid()
          message(error.message || '支付失败，请重试')
        },
      )
      .finally(end)
  })

/** Also true if the server doesn't know of the payment yet. */
export const isBought = (item: string) => getLedger().isBought(item)

/** Returns the items that the user has paid for, but whose payment the server hasn't confirmed yet. */
export function getUnconfirmedItems(kind?: number) {
  const ledger = getLedger()
  return ledger.findItems('paid').filter((item) => kind === undefined || ledger.getKind(item) === kind)
}

/**
 * Returns the items whose payment has started, but whose result is unknown. Pass `items` to ask only about these items,
 * and about the series that contain them.
 */
export const getPossiblyPaidItems = (items?: string[]) => getLedger().findItems('open', items)

/**
 * Call this when a response shows whether the user owns an item. If so, the purchase is confirmed and no longer stored
 * on the phone. Await this before you call `isBought`, which otherwise may miss purchases from before a restart of the
 * app.
 */
export async function recordOwnership(item: string, isOwned: boolean) {
  const ledger = getLedger()
  await ledger.restored
  if (isOwned) await ledger.confirm(item)
}

/** A controller that uses `purchaseUpdatesMixin`. */
interface PurchaseObserver extends BaseController {
  endPurchases(): void
  onPurchase?(): void
}

/**
 * Mixin for the `uses` list of a controller. Re-renders the screen when any purchase starts or ends, or is confirmed by
 * the server. If the screen is focused, also calls the controller's `onPurchase`, which loads content for buyers.
 */
export const purchaseUpdatesMixin = {
  endPurchases: declareField<() => void>(),
  initialize(this: PurchaseObserver) {
    this.endPurchases = onPurchaseChange(() => {
      this.__update()
      // Skip this after a logout: the guest owns nothing, and the requests would open the login page.
      if (loginState.getClientId() && this.isOnTop()) this.onPurchase?.()
    })
  },
  onDestroy(this: { endPurchases: () => void }) {
    this.endPurchases()
  },
}

export function usePurchaseState(item: string) {
  const isBuying = useSyncExternalStore(onPurchaseChange, () => getLedger().pendingItems.has(item))
  const isOwned = useSyncExternalStore(onPurchaseChange, () => isBought(item))
  return { isBuying, isBought: isOwned }
}
