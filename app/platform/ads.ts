import { requireOptionalNativeModule } from 'expo'

export interface SplashAdOptions {
  /** Seconds between two ads. */
  interval: number
  enable: boolean
}

interface GDTModule {
  /** Shows an ad by itself when the user comes back to the app. */
  setAutoSplash(options: SplashAdOptions & { appId: string }): void
}

/** Without the module there are no ads. */
export const gdtModule: GDTModule = requireOptionalNativeModule<GDTModule>('GDTModule') ?? {
  setAutoSplash() {},
}
