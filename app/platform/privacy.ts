import { requireOptionalNativeModule } from 'expo'
import { HOST } from '@/core/router/hosts'
import { links } from './links'
import { storage } from './storage'

/** The user has agreed to the privacy policy. */
export const MODE_FULL = 1
/** The user has declined the privacy policy, and can only use the basic functions. */
export const MODE_BASIC = 2

interface PrivacyModule {
  /** Resolves to `MODE_FULL`, to `MODE_BASIC`, or to 0 if the user hasn't chosen yet. */
  getMode(): Promise<number>
  agree(): Promise<boolean>
  isPersonalizedAdEnabled(): Promise<boolean>
  setPersonalizedAdEnabled(isEnabled: boolean): Promise<boolean>
  openPrivacyPolicy(): void
}

const MODE_STORAGE_KEY = 'pqo_simulated_privacy_mode'
const PERSONALIZED_AD_STORAGE_KEY = 'pqo_simulated_personalized_ad'

/**
 * The native module that stores the user's privacy choices. In builds without it, users count as having agreed to the
 * privacy policy, unless another mode is stored under `MODE_STORAGE_KEY`.
 */
export const privacyModule: PrivacyModule = requireOptionalNativeModule<PrivacyModule>('PrivacyModule') ?? {
  getMode: async () => Number((await storage.getItem(MODE_STORAGE_KEY)) ?? MODE_FULL),
  async agree() {
    await storage.removeItem(MODE_STORAGE_KEY)
    return true
  },
  isPersonalizedAdEnabled: async () => (await storage.getItem(PERSONALIZED_AD_STORAGE_KEY)) === 'true',
  async setPersonalizedAdEnabled(isEnabled) {
    await storage.setItem(PERSONALIZED_AD_STORAGE_KEY, String(isEnabled))
    return true
  },
  openPrivacyPolicy() {
    links.open(`${HOST}/notice/10116`)
  },
}
