import { settings } from '@/core/settings'
import { storage } from '@/platform/storage'

const OFFSET_STORAGE_KEY = 'pqo_service_time_ahead'
/** The stored difference between the clocks is updated only if it's wrong by at least this time. */
const OFFSET_TOLERANCE_MS = 60_000
const HOUR_MS = 3_600_000

/** How many ms the server's clock is ahead of the phone's, which may be wrong. */
let serverTimeOffset = 0
let storedOffset = 0
let hasSynced = false

// Until the first response arrives, use the difference between the clocks from the last run: the app needs the right
// time even before that, to sign the URLs of images and to show dates.
storage
  .getItem(OFFSET_STORAGE_KEY)
  .then((text) => {
    storedOffset = Number(text) || 0
    if (!hasSynced) serverTimeOffset = storedOffset
  })
  .catch(console.warn)

/**
 * Reads the server's time from the `Date` header of a response. Browsers may hide this header from the app, which then
 * relies on the phone's clock.
 */
export function syncServerTime({ headers }: Response) {
  const time = Date.parse(headers.get('date') ?? '')
  if (!time) return
  serverTimeOffset = time - Date.now()
  hasSynced = true
  if (Math.abs(serverTimeOffset - storedOffset) < OFFSET_TOLERANCE_MS) return
  storedOffset = serverTimeOffset
  storage.setItem(OFFSET_STORAGE_KEY, String(serverTimeOffset)).catch(console.warn)
}

/**
 * Returns the current time by the server's clock, in ms since 1970. It may be behind by the time that a response takes
 * to arrive, but is never ahead.
 */
export const getServerTimestamp = () => Date.now() + serverTimeOffset

/**
 * Returns the current time, in ms, for comparison with the results of `parseServerTime`. That function reads times in
 * the server's time zone as if they were in the phone's, so this time is shifted in the same way.
 */
export function getServerTime() {
  const timestamp = getServerTimestamp()
  if (!settings.utcOffset) return timestamp
  const clock = new Date(timestamp + Number(settings.utcOffset) * HOUR_MS).toISOString()
  // Without the "Z", the time is parsed in the phone's time zone. Don't add the phone's current offset from UTC
  // instead: it's wrong for some hours before and after a change to or from daylight saving time.
  return Date.parse(clock.slice(0, -1))
}
