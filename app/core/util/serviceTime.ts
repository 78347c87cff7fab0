import { storage } from '@/platform/storage'

const KEY = 'pqo_service_time_ahead'
/** What the phone keeps may be off by as much. */
const TOLERANCE = 60_000

/** So many ms the service's clock is ahead of the phone's, which may be wrong. */
let ahead = 0
let stored = 0
let hasLearnt = false

// Pictures are signed, and posts from the last run are dated, before the first answer.
storage
  .getItem(KEY)
  .then((text) => {
    stored = Number(text) || 0
    if (!hasLearnt) ahead = stored
  })
  .catch(console.warn)

/** Reads the clock of an answer. Where a browser hides that, the phone's own one counts. */
export function learnServiceTime({ headers }: Response) {
  const time = Date.parse(headers.get('date') ?? '')
  if (!time) return
  ahead = time - Date.now()
  hasLearnt = true
  if (Math.abs(ahead - stored) < TOLERANCE) return
  stored = ahead
  storage.setItem(KEY, String(ahead)).catch(console.warn)
}

/** What time it is for the service. It is never too late, but too early by the time that an answer takes. */
export const serviceTime = () => Date.now() + ahead
