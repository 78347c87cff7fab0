import { type TurboModule, TurboModuleRegistry } from 'react-native'

interface Networking extends TurboModule {
  clearCookies(done: (isCleared: boolean) => void): void
}

/** What requests carry along from earlier answers. */
export const cookies = {
  clear: () => TurboModuleRegistry.get<Networking>('Networking')?.clearCookies(console.debug),
}
