import { MODE_BASIC, MODE_FULL, privacyModule } from '@/platform/privacy'

let mode: number | undefined

/** Whether the user has agreed to the privacy policy, or uses the basic functions only. */
export const privacyConsent = {
  async init() {
    mode = await privacyConsent.getMode()
    return mode
  },

  /** Answers at once: false until the mode is known. */
  isBasic: () => mode === MODE_BASIC,

  /** A module that fails must not lock the user out. */
  getMode: () => privacyModule.getMode().catch(() => MODE_FULL),
  isAgreed: async () => (await privacyConsent.getMode()) === MODE_FULL,
  isBasicMode: async () => (await privacyConsent.getMode()) === MODE_BASIC,

  async agree() {
    const isAgreed = await privacyModule.agree().catch(() => false)
    if (isAgreed) mode = MODE_FULL
    return isAgreed
  },

  isPersonalizedAdEnabled: () => privacyModule.isPersonalizedAdEnabled().catch(() => false),
  setPersonalizedAdEnabled: (isEnabled: boolean) =>
    privacyModule.setPersonalizedAdEnabled(isEnabled).catch(() => false),
  openPolicy: () => privacyModule.openPrivacyPolicy(),
}
