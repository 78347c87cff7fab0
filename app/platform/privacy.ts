import { requireOptionalNativeModule } from 'expo'
import { HOST } from '@/core/http/hosts'
import { links } from './links'
import { storage } from './storage'

/** What the user has agreed to. */
export const PrivacyMode = { UNSET: 0, FULL: 1, BASIC: 2 }

interface PrivacyModule {
  getMode(): Promise<number>
  agree(): Promise<boolean>
  isPersonalizedAdEnabled(): Promise<boolean>
  setPersonalizedAdEnabled(isEnabled: boolean): Promise<boolean>
  openPrivacyPolicy(): void
}

const MODE_KEY = 'pqo_simulated_privacy_mode'
const AD_KEY = 'pqo_simulated_personalized_ad'

/** Without the module everybody counts as having agreed, unless the mode that is stored says otherwise. */
export const privacyModule: PrivacyModule = requireOptionalNativeModule<PrivacyModule>('PrivacyModule') ?? {
  getMode: async () => Number((await storage.getItem(MODE_KEY)) ?? PrivacyMode.FULL),
  async agree() {
    await storage.removeItem(MODE_KEY)
    return true
  },
  isPersonalizedAdEnabled: async () => (await storage.getItem(AD_KEY)) === 'true',
  async setPersonalizedAdEnabled(isEnabled) {
    await storage.setItem(AD_KEY, String(isEnabled))
    return true
  },
  openPrivacyPolicy() {
    links.open(`${HOST}/notice/10116`)
  },
}
