import { loginState } from '@/core/session/loginState'
import { storedJson } from '@/core/util/storedJson'

/** So long a payment counts without a word of the service. */
const LONGEST_WAIT = 3 * 24 * 60 * 60 * 1000

/** `open`: a payment app has the order and has not told how it ended. `known`: the service has confirmed it. */
type Stage = 'open' | 'paid' | 'known'

/** What is known of a purchase from its beginning. */
interface Item {
  /** What else it brings, such as the courses of a series. */
  parts?: string[]
  /** Of what kind it is, for lists of one kind. */
  kind?: number
}

interface Entry extends Item {
  stage: Stage
  /** Since when, in milliseconds. */
  time: number
}

const brings = (items: string[], name: string, parts: string[] = []) =>
  [name, ...parts].some((item) => items.includes(item))

/**
 * What one user has paid. The service may hear of it much later, and the phone may end the app while a payment app is
 * in front: so it stays on the phone until the service knows it.
 */
class Ledger {
  /** What is being bought at this moment, each with what else it brings. */
  readonly underway = new Map<string, string[]>()
  /** What to do, once, when the user owns it. */
  readonly buyers = new Map<string, () => void>()
  /** Settles when that has been read which earlier runs of the app have kept. */
  readonly isRead: Promise<void>
  /** The purchases, each under the name of what was bought. */
  private entries = new Map<string, Entry>()

  constructor(private key: string) {
    this.isRead = this.read()
  }

  private async read() {
    const kept = await storedJson.get<Record<string, Entry>>(this.key)
    this.entries = new Map(Object.entries(kept ?? {}))
    if (kept) announce()
  }

  /** Settles when it is safe on the phone. */
  private keep() {
    const kept = [...this.find('open'), ...this.find('paid')].map((name) => [name, this.entries.get(name)])
    return storedJson.set(this.key, kept.length ? Object.fromEntries(kept) : undefined)
  }

  /** The purchases at this stage, all or those that bring any of the items. */
  find(stage: Stage, items?: string[]) {
    return [...this.entries].flatMap(([name, { parts, ...entry }]) => {
      const counts = entry.stage === stage && Date.now() - entry.time < LONGEST_WAIT
      return counts && (!items || brings(items, name, parts)) ? name : []
    })
  }
  /** Whether another purchase that shares anything with this one is under way. */
  hasRival(item: string, parts: string[]) {
    return [...this.underway].some(([name, others]) => name !== item && brings([item, ...parts], name, others))
  }
  getKind(item: string) {
    return this.entries.get(item)?.kind
  }
  isBought(item: string) {
    return this.find('paid', [item]).length + this.find('known', [item]).length > 0
  }

  set(item: string, stage: Stage, about?: Item) {
    this.entries.set(item, { ...this.entries.get(item), ...about, stage, time: Date.now() })
    return this.keep()
  }
  /** Nothing was paid for these. Another payment may have come through meanwhile. */
  close(items: string[]) {
    for (const item of this.find('open')) if (items.includes(item)) this.entries.delete(item)
    return this.keep()
  }
  /** The service knows what the user has: the phone need not keep it any longer. */
  async confirm(item: string) {
    const stage = this.entries.get(item)?.stage
    if (!stage || stage === 'known') return
    await this.set(item, 'known')
    announce()
  }
}

/** By user: who comes back finds what was paid, also when the payment ended after they had left. */
const ledgers = new Map<number, Ledger>()

/** That of the user who is logged in. */
export function getLedger() {
  const clientId = Number(loginState.getClientId())
  const ledger = ledgers.get(clientId) ?? new Ledger(`pqo_purchases_${clientId}`)
  ledgers.set(clientId, ledger)
  return ledger
}

const listeners = new Set<() => void>()

/** Tells every screen that what the user owns or is buying has changed. */
export function announce() {
  for (const listener of listeners) listener()
  const ledger = getLedger()
  for (const [item, tell] of ledger.buyers) {
    if (!ledger.isBought(item)) continue
    ledger.buyers.delete(item)
    tell()
  }
}

/** Hears when a purchase begins or ends, and when the service confirms it. Gives what ends that. */
export function onPurchase(listener: () => void) {
  listeners.add(listener)
  return () => {
    listeners.delete(listener)
  }
}

// What a user owns is read at once, so that no page has to wait for it.
getLedger()
loginState.on(() => {
  getLedger()
  announce()
})
