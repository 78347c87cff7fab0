import { onNewConnection } from './onNewConnection'

/** Delays before the first retries, in ms. With a weak signal, requests can fail although the phone is online. */
const RETRY_DELAYS_MS = [3000, 10_000, 30_000]

/**
 * Calls `retry` once: as soon as the phone gets a new connection or, for the first few attempts, after a delay at the
 * latest. `attempt` is the number of earlier retries. Returns the cancel function.
 */
export function scheduleRetry(attempt: number, retry: () => void) {
  const run = () => {
    cancel()
    retry()
  }
  const timer = attempt < RETRY_DELAYS_MS.length ? setTimeout(run, RETRY_DELAYS_MS[attempt]) : undefined
  const unsubscribe = onNewConnection(run)
  const cancel = () => {
    clearTimeout(timer)
    unsubscribe()
  }
  return cancel
}
