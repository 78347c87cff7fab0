import { requireOptionalNativeModule } from 'expo'
import Constants from 'expo-constants'
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake'
import { BackHandler } from 'react-native'

/** The release that this code belongs to. */
export const release = Constants.expoConfig?.version ?? ''

/** The service's number for Android, for which the app is made. In a browser it gets the same. */
export const PLATFORM = 2

interface SystemModule {
  getVersion(): Promise<string>
  /** Keeps the screen on, or lets it sleep again. */
  setIdleTimerDisabled(isDisabled: boolean): Promise<void>
  exitApp(): void
}

export const systemModule: SystemModule = requireOptionalNativeModule<SystemModule>('SystemModule') ?? {
  getVersion: async () => release,
  // Fails in browsers that cannot do it, and when a screen that may sleep is released once more.
  setIdleTimerDisabled: (isDisabled) => (isDisabled ? activateKeepAwakeAsync() : deactivateKeepAwake()).catch(() => {}),
  exitApp: () => BackHandler.exitApp(),
}
