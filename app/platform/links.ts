import * as Linking from 'expo-linking'
import { restart } from './restart'

/** The phone keeps the last link until another one comes: whoever has read it takes it away. */
function take() {
  const link = Linking.getLinkingURL()
  Linking.clearInitialURL()
  return link
}

export const links = {
  /** The link that this start of the app was made with. A restart has a page of its own to open again. */
  async takeInitial() {
    const link = take()
    return (await restart.takePage()) ?? link
  },
  /** Links that arrive while the app runs. Gives what ends that. */
  subscribe(listener: (address: string) => void) {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      take()
      listener(url)
    })
    return () => subscription.remove()
  },
  canOpen: (address: string) => Linking.canOpenURL(address).catch(() => false),
  open: (address: string) => Linking.openURL(address).catch(() => false),
}
