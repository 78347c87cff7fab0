import { type TurboModule, TurboModuleRegistry } from 'react-native'

interface NetworkingModule extends TurboModule {
  clearCookies(done: (isCleared: boolean) => void): void
}

/** The cookies for requests to the server. One of them contains the user's session. */
export const cookies = {
  clear: () => TurboModuleRegistry.get<NetworkingModule>('Networking')?.clearCookies(console.debug),
}
