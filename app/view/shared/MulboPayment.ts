import type { LoadedRecord } from '@/core/list/LoadedRecord'
import { page } from '@/core/page/page'
import { agreeOn, type Offer } from '@/core/purchase/offer'
import { type Sending, sendOnce } from '@/core/sending/sendOnce'
import { toOwn, userState } from '@/core/session/userState'
import type { Immutable } from '@/core/util/immutable'

/** What is being paid for, on whichever page. */
const running = new Map<string, Promise<unknown>>()

interface Payer {
  change(): void
  isOnTop(): boolean
}

interface ForSale<Fields extends object> {
  /** The same for all pages that pay for the same thing. */
  name: string
  /** Where the user finds what they have paid for: see `sendOnce`. */
  foundIn: string
  /** The record that tells what it costs. */
  record: LoadedRecord<Fields>
  /** What the record offers to its reader. */
  toOffer(record: Immutable<Fields>): Offer
  /** Loads what a payment changes. */
  refresh?(): Promise<unknown>
}

/** Sends a request that pays. */
export type Pay = <Result, Words = unknown>(
  sending: Omit<Sending<Result, Words>, 'foundIn'>,
) => ReturnType<typeof sendOnce<Result, Words>>

/**
 * Pays with Mulbo for one thing, once at a time: until the answer and the fresh state are there, nothing more is paid.
 * A payment goes on when its page has closed, and a page that opens meanwhile waits for it like the first one.
 */
export class MulboPayment<Fields extends object> {
  isRunning = false

  constructor(
    /** The model of the page that pays. */
    private payer: Payer,
    private sale: ForSale<Fields>,
  ) {
    const former = running.get(toOwn(sale.name))
    if (former) this.waitFor(former)
  }

  /**
   * Pays once the user has agreed to what holds by now: `read` is the record as they know it, as the question drew
   * it, or as `getRead` of the record gives it where the page itself names the price.
   *
   *     payment.run(read, async (pay) => (await pay({ send, find }))?.data)
   *
   * Resolves to what `task` gives, or to nothing when there was no payment.
   */
  async run<Result>(read: Immutable<Fields>, task: (pay: Pay, offer: Offer) => Promise<Result>) {
    const name = toOwn(this.sale.name)
    if (this.isRunning || running.has(name)) return
    const payment = this.agreeAndPay(read, task).finally(() => running.delete(name))
    running.set(name, payment)
    this.waitFor(payment)
    const result = await payment
    // The user has gone on to a page that may show what was left before.
    if (!this.payer.isOnTop()) page.reload()
    return result
  }

  private async agreeAndPay<Result>(read: Immutable<Fields>, task: (pay: Pay, offer: Offer) => Promise<Result>) {
    const { name, foundIn, record, toOffer } = this.sale
    const { owner } = userState.get()
    const load = async () => {
      const isLoaded = await record.fetchOnTap()
      // Who has left meanwhile pays nothing in the next one's name.
      return isLoaded && userState.isHere(owner) ? toOffer(record.get()) : undefined
    }
    const offer = await agreeOn(toOffer(read), load, () => this.payer.isOnTop())
    return offer && task((sending) => sendOnce(name, { ...sending, foundIn }), offer)
  }

  private async waitFor(payment: Promise<unknown>) {
    const { record, refresh = () => record.fetch() } = this.sale
    this.isRunning = true
    this.payer.change()
    await payment.catch(() => {})
    await refresh()
    this.isRunning = false
    this.payer.change()
  }
}
