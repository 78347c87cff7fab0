import * as Linking from 'expo-linking'
import { appRestart } from './appRestart'

/**
 * Returns the last link that opened the app, and clears it. Otherwise the phone would return the same link again after
 * a restart of the app.
 */
function takeLastLink() {
  const link = Linking.getLinkingURL()
  Linking.clearInitialURL()
  return link
}

export const links = {
  /**
   * Resolves to the link that opened the app, or to null if there is none. After a restart by the app itself, resolves
   * to the page that was open before.
   */
  async takeInitial() {
    const link = takeLastLink()
    return (await appRestart.takePage()) ?? link
  },
  /** Calls the listener with each link that opens the app while it is running. Returns the unsubscribe function. */
  subscribe(listener: (address: string) => void) {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      takeLastLink()
      listener(url)
    })
    return () => subscription.remove()
  },
  canOpen: (address: string) => Linking.canOpenURL(address).catch(() => false),
  open: (address: string) => Linking.openURL(address).catch(() => false),
}
