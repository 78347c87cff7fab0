import { connectionMonitor } from '@/platform/connectionMonitor'

/**
 * Calls the listener each time the phone gets a new connection, after being offline or when it changes from Wi-Fi to
 * mobile data, for example. Returns the unsubscribe function.
 */
export function onNewConnection(listener: () => void) {
  let isFirstReport = true
  return connectionMonitor.subscribe((type) => {
    if (!isFirstReport && type !== 'none') listener()
    isFirstReport = false
  })
}
