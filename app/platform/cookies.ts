import { type TurboModule, TurboModuleRegistry } from 'react-native'

interface NetworkingModule extends TurboModule {
  clearCookies(done: (isCleared: boolean) => void): void
}

/** The cookies that the server has set, and that requests send back. */
export const cookies = {
  clear: () => TurboModuleRegistry.get<NetworkingModule>('Networking')?.clearCookies(console.debug),
}
