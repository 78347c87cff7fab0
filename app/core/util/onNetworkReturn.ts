import { connectionType } from '@/platform/connectionType'

/** Calls the listener each time the phone is online again after it was offline. Returns the unsubscribe function. */
export function onNetworkReturn(listener: () => void) {
  let last: string | undefined
  return connectionType.subscribe((type) => {
    if (last === 'none' && type !== 'none') listener()
    last = type
  })
}

/** Returns a promise that resolves the next time the phone is online again after it was offline. */
export const waitForNetworkReturn = () =>
  new Promise<void>((resolve) => {
    const end = onNetworkReturn(() => {
      end()
      resolve()
    })
  })
