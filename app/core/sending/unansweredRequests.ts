import { hasLoggedOut } from '@/core/session/session'
import { addUserIdToKey, onUserChange } from '@/core/session/userState'
import { jsonStorage } from '@/core/util/jsonStorage'
import { getServerTime } from '@/core/util/serverTime'

const STORAGE_KEY = 'pqo_unanswered'
/** Requests older than this, in ms, are ignored after a restart of the app. */
const MAX_AGE_MS = 3 * 24 * 60 * 60 * 1000

/**
 * A request that got no response, so that the server may have saved it or not. Also a saved request whose `complete`
 * step in `sendOnce` has failed.
 */
export interface UnansweredRequest {
  /** The content that was sent, as JSON. */
  words: string
  title?: string
  /** Time of the first try, in ms by the server's clock. */
  since: number
  /** For payments: title of the page on which the user can see whether the payment went through. */
  foundIn?: string
  /** Whether the request is also stored on the phone, to be found after a restart of the app. */
  isKept?: boolean
  /** Response data of a saved request whose `complete` step hasn't succeeded yet. */
  result?: unknown
}

const requestsByName = new Map<string, UnansweredRequest>()

async function restore() {
  const kept = await jsonStorage.get<Record<string, UnansweredRequest>>(STORAGE_KEY)
  for (const [name, sent] of Object.entries(kept ?? {})) {
    if (getServerTime() - sent.since < MAX_AGE_MS) requestsByName.set(name, sent)
  }
}
const restoring = restore()

function persist() {
  const kept = [...requestsByName].filter(([, sent]) => sent.isKept)
  return jsonStorage.set(STORAGE_KEY, kept.length ? Object.fromEntries(kept) : undefined)
}

/** The names begin with the user's id: see `addUserIdToKey`. */
export const unansweredRequests = {
  async get(name: string) {
    await restoring
    return requestsByName.get(name)
  },
  async set(name: string, sent: UnansweredRequest) {
    requestsByName.set(name, sent)
    if (sent.isKept) await persist()
  },
  delete(name: string) {
    const isKept = requestsByName.get(name)?.isKept
    requestsByName.delete(name)
    if (isKept) persist()
  },
}

/**
 * On logout, delete the requests with the user's texts. Keep payments, so that the user doesn't pay twice after logging
 * in again.
 */
onUserChange((now, former) => {
  if (!hasLoggedOut(now, former)) return
  for (const [name, { foundIn }] of requestsByName)
    if (!foundIn && name.startsWith(addUserIdToKey('', former))) requestsByName.delete(name)
  persist()
})
