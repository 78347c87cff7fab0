import { settings } from '@/core/settings'
import { gdtModule, type SplashAdOptions } from '@/platform/ads'

export const gdtAd = {
  setAutoSplash: (options: SplashAdOptions) => gdtModule.setAutoSplash({ appId: settings.gdtAppId, ...options }),
}
