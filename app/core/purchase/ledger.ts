import { loginState } from '@/core/session/loginState'
import { readJson } from '@/core/util/readJson'
import { storage } from '@/platform/storage'

/** So long a payment counts without a word of the service. */
const LONGEST_WAIT = 3 * 24 * 60 * 60 * 1000

interface Entry {
  /** `open`: a payment app has the order and has not told how it ended. `known`: the service has confirmed it. */
  stage: 'open' | 'paid' | 'known'
  /** Since when, in milliseconds. */
  time: number
}

/**
 * What one user has paid. The service may hear of it much later, and the phone may end the app while a payment app is
 * in front: so it stays on the phone until the service knows it.
 */
class Ledger {
  /** What is being bought at this moment. */
  readonly underway = new Set<string>()
  /** Settles when that has been read which earlier runs of the app have kept. */
  readonly isRead: Promise<void>
  private entries = new Map<string, Entry>()

  constructor(private key: string) {
    this.isRead = this.read()
  }

  private async read() {
    const kept = readJson<Record<string, Entry>>(await storage.getItem(this.key).catch(() => null))
    this.entries = new Map(Object.entries(kept ?? {}))
    if (kept) announce()
  }

  /** Settles when it is safe on the phone. */
  private async keep() {
    const kept = [...this.entries].filter(([item, { stage }]) => stage !== 'known' && this.stageOf(item))
    const isKept = kept.length
      ? storage.setItem(this.key, JSON.stringify(Object.fromEntries(kept)))
      : storage.removeItem(this.key)
    await isKept.catch(console.warn)
  }

  private stageOf(item: string) {
    const entry = this.entries.get(item)
    return entry && Date.now() - entry.time < LONGEST_WAIT ? entry.stage : undefined
  }

  isOpen(item: string) {
    return this.stageOf(item) === 'open'
  }
  isBought(item: string) {
    return ['paid', 'known'].includes(this.stageOf(item) ?? '')
  }

  set(items: string[], stage: Entry['stage']) {
    for (const item of items) this.entries.set(item, { stage, time: Date.now() })
    return this.keep()
  }
  /** The payment app has told that nothing was paid. Another payment may have come through meanwhile. */
  close(item: string) {
    if (this.isOpen(item)) this.entries.delete(item)
    return this.keep()
  }
  /** The service knows what the user has: the phone need not keep it any longer. */
  async confirm(item: string) {
    const stage = this.stageOf(item)
    if (stage && stage !== 'known') await this.set([item], 'known')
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
}

/** Hears when a purchase begins or ends. Gives what ends that. */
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
