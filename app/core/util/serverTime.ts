import { settings } from '@/core/settings'
import { storage } from '@/platform/storage'

const OFFSET_KEY = 'pqo_service_time_ahead'
/** The stored difference is only updated if it's wrong by at least this much. */
const OFFSET_TOLERANCE_MS = 60_000

/** How many ms the server's clock is ahead of the phone's, which may be wrong. */
let serverTimeOffset = 0
let storedOffset = 0
let hasSynced = false

// Use the difference from the last run until the first response arrives: images are signed and dates are shown even
// before that.
storage
  .getItem(OFFSET_KEY)
  .then((text) => {
    storedOffset = Number(text) || 0
    if (!hasSynced) serverTimeOffset = storedOffset
  })
  .catch(console.warn)

/** Reads the server's time from a response. Some browsers hide it: the phone's clock is used then. */
export function syncServerTime({ headers }: Response) {
  const time = Date.parse(headers.get('date') ?? '')
  if (!time) return
  serverTimeOffset = time - Date.now()
  hasSynced = true
  if (Math.abs(serverTimeOffset - storedOffset) < OFFSET_TOLERANCE_MS) return
  storedOffset = serverTimeOffset
  storage.setItem(OFFSET_KEY, String(serverTimeOffset)).catch(console.warn)
}

/**
 * Returns the server's current time in ms since 1970. It's never ahead of the server's clock, but may be behind by the
 * time that a response takes to arrive.
 */
export const getServerTimestamp = () => Date.now() + serverTimeOffset

/**
 * Returns what the clock shows at the server, as a time in the phone's time zone. Compare times from responses with
 * this: they have no time zone, and are parsed in the phone's, too.
 */
export function getServerTime() {
  const timestamp = getServerTimestamp()
  if (!settings.utcOffset) return timestamp
  return timestamp + (Number(settings.utcOffset) * 60 + new Date(timestamp).getTimezoneOffset()) * 60_000
}
