import { requireOptionalNativeModule } from 'expo'

export interface SplashAdOptions {
  /** Minimum time between two ads, in seconds. */
  interval: number
  enable: boolean
}

interface GDTModule {
  /** Sets whether, and how often, the ad network shows a full-screen ad when the user returns to the app. */
  setAutoSplash(options: SplashAdOptions & { appId: string }): void
}

/** The ad network's native module. Builds without it show no ads when the user returns. */
export const gdtModule: GDTModule = requireOptionalNativeModule<GDTModule>('GDTModule') ?? {
  setAutoSplash() {},
}
