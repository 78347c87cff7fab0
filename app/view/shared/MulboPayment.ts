import type { LoadedRecord } from '@/core/list/LoadedRecord'
import { page } from '@/core/page/page'
import { confirmLatestOffer, type Offer } from '@/core/purchase/offer'
import { addUserIdToKey } from '@/core/session/userState'
import type { Immutable } from '@/core/util/immutable'

/** Pending payments of all pages. The keys consist of the user's id and the name of the item. */
const pendingPayments = new Map<string, Promise<unknown>>()

interface PayingPageModel {
  change(): void
  isOnTop(): boolean
}

interface SaleItem<Fields extends object> {
  /** Identifies the item. Must be the same on all pages that sell it. */
  name: string
  /** The record that contains the price. */
  record: LoadedRecord<Fields>
  toOffer(record: Immutable<Fields>): Offer
  /** Reloads the data that a payment changes. By default, reloads `record`. */
  refresh?(): Promise<unknown>
}

/**
 * Pays for an item with Mulbo, the app's points. Only one payment for an item runs at a time, even if the page is
 * closed and opened again meanwhile. The next payment can start when the response has arrived and the data is reloaded.
 */
export class MulboPayment<Fields extends object> {
  isRunning = false

  constructor(
    private payingPage: PayingPageModel,
    private sale: SaleItem<Fields>,
  ) {
    const former = pendingPayments.get(addUserIdToKey(sale.name))
    if (former) this.waitFor(former)
  }

  /**
   * Reloads the price, and asks for confirmation if it differs from that in `shownRecord`. Then calls `task`, which
   * pays.
   *
   * `shownRecord` is the record with the price that the user saw. If the page shows the price, pass
   * `record.getSeenRecord()`. If a dialog shows it, pass the record from which the dialog was rendered.
   *
   * Resolves to the result of `task`, or to undefined if nothing was paid.
   */
  async run<Result>(shownRecord: Immutable<Fields>, task: (offer: Offer) => Promise<Result>) {
    const name = addUserIdToKey(this.sale.name)
    if (this.isRunning || pendingPayments.has(name)) return
    const payment = this.confirmAndPay(shownRecord, task).finally(() => pendingPayments.delete(name))
    pendingPayments.set(name, payment)
    this.waitFor(payment)
    const result = await payment
    // If the user has opened another page meanwhile, reload that page: it may show the balance from before the payment.
    if (!this.payingPage.isOnTop()) page.reload()
    return result
  }

  private async confirmAndPay<Result>(shownRecord: Immutable<Fields>, task: (offer: Offer) => Promise<Result>) {
    const { record, toOffer } = this.sale
    // This fails if the user has logged out meanwhile, so the next user of the phone never pays.
    const load = async () => ((await record.fetchOnTap()) ? toOffer(record.get()) : undefined)
    const offer = await confirmLatestOffer(toOffer(shownRecord), load, () => this.payingPage.isOnTop())
    return offer && task(offer)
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
