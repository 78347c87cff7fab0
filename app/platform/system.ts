import { requireOptionalNativeModule } from 'expo'
import Constants from 'expo-constants'
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake'
import { BackHandler } from 'react-native'

/** For example "1.0.0". */
export const appVersion = Constants.expoConfig?.version ?? ''

/** The number that stands for Android in requests to the server. In a browser, the app sends the same. */
export const PLATFORM_CODE = 2

interface SystemModule {
  getVersion(): Promise<string>
  /** With true, keeps the screen on. With false, lets it sleep again. */
  setIdleTimerDisabled(isDisabled: boolean): Promise<void>
  exitApp(): void
}

export const systemModule: SystemModule = requireOptionalNativeModule<SystemModule>('SystemModule') ?? {
  getVersion: async () => appVersion,
  // Ignore errors: some browsers can't keep the screen on, and letting it sleep fails if it wasn't kept on before.
  setIdleTimerDisabled: (isDisabled) => (isDisabled ? activateKeepAwakeAsync() : deactivateKeepAwake()).catch(() => {}),
  exitApp: () => BackHandler.exitApp(),
}
