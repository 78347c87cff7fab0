import { requireOptionalNativeModule } from 'expo'

interface SplashModule {
  /** Sets whether the next start shows the splash screen. */
  setSplashOpen(isOpen: boolean): void
  /** 1 selects the splash screen for users who haven't learned or bought anything for several starts of the app. */
  setSplashOpenType(type: 0 | 1): void
}

export const splashModule: SplashModule = requireOptionalNativeModule<SplashModule>('SplashModule') ?? {
  setSplashOpen() {},
  setSplashOpenType() {},
}
