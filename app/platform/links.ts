import * as Linking from 'expo-linking'
import { restart } from './restart'

export const links = {
  /** The link that launched the app. */
  getInitial: async () => (await restart.takePage()) ?? Linking.getInitialURL(),
  /** Links that arrive while the app runs. */
  subscribe(listener: (address: string) => void) {
    Linking.addEventListener('url', ({ url }) => listener(url))
  },
  canOpen: (address: string) => Linking.canOpenURL(address).catch(() => false),
  open: (address: string) => Linking.openURL(address).catch(() => false),
}
