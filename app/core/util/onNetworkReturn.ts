import { network } from '@/platform/network'

/** Calls the listener each time that the network is back after it was gone. Gives what ends that. */
export function onNetworkReturn(listener: () => void) {
  let last: string | undefined
  return network.subscribe((type) => {
    if (last === 'none' && type !== 'none') listener()
    last = type
  })
}

/** Settles at the network's next return. */
export const networkReturn = () =>
  new Promise<void>((resolve) => {
    const end = onNetworkReturn(() => {
      end()
      resolve()
    })
  })
