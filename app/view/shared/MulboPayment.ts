import type { LoadedRecord } from '@/core/list/LoadedRecord'
import { page } from '@/core/page/page'
import { confirmLatestOffer, type Offer } from '@/core/purchase/offer'
import { type SendOptions, sendOnce } from '@/core/sending/sendOnce'
import { addUserIdToKey, userState } from '@/core/session/userState'
import type { Immutable } from '@/core/util/immutable'

/** Payments in progress, on all pages. The key consists of the user and the name of the item. */
const pendingPayments = new Map<string, Promise<unknown>>()

interface PayingPageModel {
  change(): void
  isOnTop(): boolean
}

interface SaleItem<Fields extends object> {
  /** Identifies the item. Must be the same on all pages that sell it. */
  name: string
  /**
   * Title of the page where the user can look up the payment, e.g. "兑换记录". It's shown if the result of a payment is
   * unknown: see `sendOnce`.
   */
  foundIn: string
  /** The record that contains the price. */
  record: LoadedRecord<Fields>
  /** Returns the price and terms of the item from the record. */
  toOffer(record: Immutable<Fields>): Offer
  /** Reloads the data that a payment changes. By default, reloads `record`. */
  refresh?(): Promise<unknown>
}

/** Sends the request that pays, and makes sure that it isn't paid twice: see `sendOnce`. */
export type SendPayment = <Result, Words = unknown>(
  sending: Omit<SendOptions<Result, Words>, 'foundIn'>,
) => ReturnType<typeof sendOnce<Result, Words>>

/**
 * Pays for an item with Mulbo, the app's points. Only one payment for an item runs at a time: the next one can start
 * when the response has arrived and the data is reloaded. A payment continues after its page has closed. If the page is
 * opened again meanwhile, it waits for the payment, too.
 */
export class MulboPayment<Fields extends object> {
  isRunning = false

  constructor(
    /** The model of the page that starts the payment. */
    private payingPage: PayingPageModel,
    private sale: SaleItem<Fields>,
  ) {
    const former = pendingPayments.get(addUserIdToKey(sale.name))
    if (former) this.waitFor(former)
  }

  /**
   * Reloads the price, asks for confirmation if it differs from what the user saw, and then calls `task`, which pays:
   *
   *     payment.run(record.getSeenRecord(), async (pay) => (await pay({ send, find }))?.data)
   *
   * Pass the record that the user saw: the one that the dialog was rendered from, or `record.getSeenRecord()` if the
   * page itself shows the price. Resolves to the result of `task`, or to undefined if nothing was paid.
   */
  async run<Result>(shownRecord: Immutable<Fields>, task: (pay: SendPayment, offer: Offer) => Promise<Result>) {
    const name = addUserIdToKey(this.sale.name)
    if (this.isRunning || pendingPayments.has(name)) return
    const payment = this.confirmAndPay(shownRecord, task).finally(() => pendingPayments.delete(name))
    pendingPayments.set(name, payment)
    this.waitFor(payment)
    const result = await payment
    // The user has moved on to another page, which may still show the balance from before the payment.
    if (!this.payingPage.isOnTop()) page.reload()
    return result
  }

  private async confirmAndPay<Result>(
    shownRecord: Immutable<Fields>,
    task: (pay: SendPayment, offer: Offer) => Promise<Result>,
  ) {
    const { name, foundIn, record, toOffer } = this.sale
    const { owner } = userState.get()
    const load = async () => {
      const isLoaded = await record.fetchOnTap()
      // Stop if the user has logged out meanwhile: otherwise the next user of the phone would pay.
      return isLoaded && userState.isSameUser(owner) ? toOffer(record.get()) : undefined
    }
    const offer = await confirmLatestOffer(toOffer(shownRecord), load, () => this.payingPage.isOnTop())
    return offer && task((sending) => sendOnce(name, { ...sending, foundIn }), offer)
  }

  private async waitFor(payment: Promise<unknown>) {
    const { record, refresh = () => record.fetch() } = this.sale
    this.isRunning = true
    this.payingPage.change()
    await payment.catch(() => {})
    await refresh()
    this.isRunning = false
    this.payingPage.change()
  }
}
