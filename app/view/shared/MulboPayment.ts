import { page } from '@/core/page/page'

/** What is being paid for, on whichever page. */
const running = new Map<string, Promise<unknown>>()

interface Payer {
  change(): void
  isOnTop(): boolean
}

/**
 * Pays with Mulbo for one thing, once at a time: until the answer and the fresh state are there, nothing more is paid.
 * A payment goes on when its page has closed, and a page that opens meanwhile waits for it like the first one.
 */
export class MulboPayment {
  isRunning = false

  constructor(
    /** The model of the page that pays. */
    private payer: Payer,
    /** The same for all pages that pay for the same thing. */
    private name: string,
    private refresh: () => Promise<unknown>,
  ) {
    const former = running.get(name)
    if (former) this.waitFor(former)
  }

  /** Resolves to what `pay` gives, or to nothing while a payment is running. */
  async run<Result>(pay: () => Promise<Result>) {
    if (this.isRunning || running.has(this.name)) return
    const payment = pay().finally(() => running.delete(this.name))
    running.set(this.name, payment)
    this.waitFor(payment)
    const result = await payment
    // The user has gone on to a page that may show what was left before.
    if (!this.payer.isOnTop()) page.reload()
    return result
  }

  private async waitFor(payment: Promise<unknown>) {
    this.isRunning = true
    this.payer.change()
    await payment.catch(() => {})
    await this.refresh()
    this.isRunning = false
    this.payer.change()
  }
}
