import { hasLoggedOut } from '@/core/session/session'
import { onUserChange, toOwn } from '@/core/session/userState'
import { serviceTime } from '@/core/util/serviceTime'
import { storedJson } from '@/core/util/storedJson'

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
  /** What stands for certain. Only what has to follow isn't done. */
  result?: unknown
}

const held = new Map<string, Unanswered>()

async function read() {
  const kept = await storedJson.get<Record<string, Unanswered>>(KEY)
  for (const [name, sent] of Object.entries(kept ?? {})) {
    if (serviceTime() - sent.since < LONGEST_WAIT) held.set(name, sent)
  }
}
const reading = read()

/** Settles when it is safe on the phone. */
function keep() {
  const kept = [...held].filter(([, sent]) => sent.isKept)
  return storedJson.set(KEY, kept.length ? Object.fromEntries(kept) : undefined)
}

/** By the name of what was sent. */
export const unanswered = {
  async get(name: string) {
    await reading
    return held.get(name)
  },
  async set(name: string, sent: Unanswered) {
    held.set(name, sent)
    if (sent.isKept) await keep()
  },
  delete(name: string) {
    const isKept = held.get(name)?.isKept
    held.delete(name)
    if (isKept) keep()
  },
}

/** Texts wait as long as their drafts: until their member logs out. Who comes back then must not pay twice. */
onUserChange((now, former) => {
  if (!hasLoggedOut(now, former)) return
  for (const [name, { foundIn }] of held) if (!foundIn && name.startsWith(toOwn('', former))) held.delete(name)
  keep()
})
