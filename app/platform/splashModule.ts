import { requireOptionalNativeModule } from 'expo'

interface SplashModule {
  /** Whether the next start shows the splash screen. */
  setSplashOpen(isOpen: boolean): void
  setSplashOpenType(type: 0 | 1): void
}

/** Without the phone's own module there is no splash screen to switch. */
export const splashModule: SplashModule = requireOptionalNativeModule<SplashModule>('SplashModule') ?? {
  setSplashOpen() {},
  setSplashOpenType() {},
}
