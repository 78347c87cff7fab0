import { hasLoggedOut } from '@/core/session/session'
import { onUserChange, toOwn } from '@/core/session/userState'
import { readJson } from '@/core/util/readJson'
import { serviceTime } from '@/core/util/serviceTime'
import { storage } from '@/platform/storage'

const KEY = 'pqo_unanswered'
/** The phone keeps it for so long. */
const LONGEST_WAIT = 3 * 24 * 60 * 60 * 1000

/** What was sent and got no answer, which may stand all the same, or what stands and isn't complete. */
export interface Unanswered {
  /** As JSON. */
  words: string
  title?: string
  /** When it was sent for the first time, by the service's clock. */
  since: number
  /** For what is paid: where the user will find it. */
  foundIn?: string
  /** The phone keeps it for the next run of the app. */
  isKept?: boolean
  /** The answer may still come in this run. */
  isUnderway?: boolean
  /** Asks whether it stands. What an earlier run has sent lacks it. */
  find?(): Promise<unknown>
}

const held = new Map<string, Unanswered>()

async function read() {
  const kept = readJson<Record<string, Unanswered>>(await storage.getItem(KEY).catch(() => null))
  for (const [name, sent] of Object.entries(kept ?? {})) {
    if (serviceTime() - sent.since < LONGEST_WAIT) held.set(name, { ...sent, isUnderway: false })
  }
}
const isRead = read()

/** Settles when it is safe on the phone. */
async function keep() {
  const kept = [...held].filter(([, sent]) => sent.isKept)
  const isKept = kept.length ? storage.setItem(KEY, JSON.stringify(Object.fromEntries(kept))) : storage.removeItem(KEY)
  await isKept.catch(console.warn)
}

/** By the name of what was sent. */
export const unanswered = {
  async get(name: string) {
    await isRead
    const sent = held.get(name)
    return sent?.isUnderway ? undefined : sent
  },
  async set(name: string, sent: Unanswered) {
    held.set(name, sent)
    if (sent.isKept) await keep()
  },
  delete(name: string) {
    const sent = held.get(name)
    // Another one of this name may have set out since.
    if (!sent || sent.isUnderway) return
    held.delete(name)
    if (sent.isKept) keep()
  },
}

/** Texts wait as long as their drafts: until their member logs out. Who comes back then must not pay twice. */
onUserChange((now, former) => {
  if (!hasLoggedOut(now, former)) return
  for (const [name, { foundIn }] of held) if (!foundIn && name.startsWith(toOwn('', former))) held.delete(name)
  keep()
})
