import { connectionType } from '@/platform/connectionType'

/**
 * Calls the listener each time the phone has a new connection: it was offline, or it has changed from Wi-Fi to mobile
 * data, for example. Phones don't report being offline in between then. Returns the unsubscribe function.
 */
export function onNetworkReturn(listener: () => void) {
  let isFirstReport = true
  return connectionType.subscribe((type) => {
    if (!isFirstReport && type !== 'none') listener()
    isFirstReport = false
  })
}

/** Returns a promise that resolves the next time the phone has a new connection. */
export const waitForNetworkReturn = () =>
  new Promise<void>((resolve) => {
    const end = onNetworkReturn(() => {
      end()
      resolve()
    })
  })
