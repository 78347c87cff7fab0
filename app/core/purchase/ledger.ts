import { loginState } from '@/core/session/loginState'
import { jsonStorage } from '@/core/util/jsonStorage'
import { getServerTimestamp } from '@/core/util/serverTime'

/** Time, in ms, after which a payment that the server hasn't confirmed is ignored. */
const MAX_UNCONFIRMED_AGE_MS = 3 * 24 * 60 * 60 * 1000

/**
 * `open`: the payment has started, and its result is unknown. `paid`: the payment app has reported success, but the
 * server hasn't. `known`: the server has confirmed the purchase.
 */
type PurchaseStage = 'open' | 'paid' | 'known'

interface ItemInfo {
  /** Names of other items that this one includes, such as the courses of a series. */
  parts?: string[]
  /** Category of the item, e.g. a course's `ownerType`, by which `getUnconfirmedItems` can filter. */
  kind?: number
}

interface LedgerEntry extends ItemInfo {
  stage: PurchaseStage
  /** Time when the purchase reached its stage, in ms since 1970, by the server's clock. */
  time: number
}

const includesAny = (items: string[], name: string, parts: string[] = []) =>
  [name, ...parts].some((item) => items.includes(item))

/**
 * The purchases of one user. They are stored on the phone until the server has confirmed them, because the server may
 * learn of a payment much later, and because the system may close the app while a payment app is open.
 */
class Ledger {
  /** Items that are being bought at the moment, each with the parts that come with it. */
  readonly pendingItems = new Map<string, string[]>()
  /** Callbacks by item, each called once, as soon as the user owns the item. */
  readonly ownershipCallbacks = new Map<string, () => void>()
  /** Resolves when the purchases stored on the phone have been read. */
  readonly restored: Promise<void>
  /** Purchases by item, e.g. "course 501". */
  private entries = new Map<string, LedgerEntry>()

  constructor(private key: string) {
    this.restored = this.read()
  }

  private async read() {
    const kept = await jsonStorage.get<Record<string, LedgerEntry>>(this.key)
    this.entries = new Map(Object.entries(kept ?? {}))
    if (kept) notifyPurchaseListeners()
  }

  /** Stores all purchases that the server hasn't confirmed. */
  private persist() {
    const kept = [...this.findItems('open'), ...this.findItems('paid')].map((name) => [name, this.entries.get(name)])
    return jsonStorage.set(this.key, kept.length ? Object.fromEntries(kept) : undefined)
  }

  /**
   * Returns the names of the items whose purchase is at this stage. With `items`, returns only these items, and series
   * that contain one of them.
   */
  findItems(stage: PurchaseStage, items?: string[]) {
    return [...this.entries].flatMap(([name, { parts, ...entry }]) => {
      const counts = entry.stage === stage && getServerTimestamp() - entry.time < MAX_UNCONFIRMED_AGE_MS
      return counts && (!items || includesAny(items, name, parts)) ? name : []
    })
  }
  /**
   * Returns whether the user is also buying another item that overlaps with this one, such as a series that contains
   * it.
   */
  hasOverlappingPurchase(item: string, parts: string[]) {
    return [...this.pendingItems].some(([name, others]) => name !== item && includesAny([item, ...parts], name, others))
  }
  getKind(item: string) {
    return this.entries.get(item)?.kind
  }
  isBought(item: string) {
    return this.findItems('paid', [item]).length + this.findItems('known', [item]).length > 0
  }

  set(item: string, stage: PurchaseStage, about?: ItemInfo) {
    this.entries.set(item, { ...this.entries.get(item), ...about, stage, time: getServerTimestamp() })
    return this.persist()
  }
  /** Removes the purchases of these items, except those for which another payment has succeeded in the meantime. */
  removeUnpaid(items: string[]) {
    for (const item of this.findItems('open')) if (items.includes(item)) this.entries.delete(item)
    return this.persist()
  }
  /** Called when the server has confirmed the purchase, which is then no longer stored on the phone. */
  async confirm(item: string) {
    const stage = this.entries.get(item)?.stage
    if (!stage || stage === 'known') return
    await this.set(item, 'known')
    notifyPurchaseListeners()
  }
}

/** Purchases by user id. If a payment ends after its user has logged out, it's still recorded for that user. */
const ledgersByUserId = new Map<number, Ledger>()

export function getLedger() {
  const clientId = loginState.getClientId()
  const ledger = ledgersByUserId.get(clientId) ?? new Ledger(`pqo_purchases_${clientId}`)
  ledgersByUserId.set(clientId, ledger)
  return ledger
}

const listeners = new Set<() => void>()

export function notifyPurchaseListeners() {
  for (const listener of listeners) listener()
  const ledger = getLedger()
  for (const [item, callback] of ledger.ownershipCallbacks) {
    if (!ledger.isBought(item)) continue
    ledger.ownershipCallbacks.delete(item)
    callback()
  }
}

/** Calls the listener when a purchase starts, ends or is confirmed by the server. */
export function onPurchaseChange(listener: () => void) {
  listeners.add(listener)
  return () => {
    listeners.delete(listener)
  }
}

// Read the stored purchases at startup, so that pages don't have to wait for them.
getLedger()
loginState.on(() => {
  getLedger()
  notifyPurchaseListeners()
})
