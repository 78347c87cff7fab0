import { MODE_BASIC, MODE_FULL, privacyModule } from '@/platform/privacy'

let mode: number | undefined

/** Whether the user has accepted the privacy policy (full mode) or only uses the app's basic functions (basic mode). */
export const privacyConsent = {
  async init() {
    mode = await privacyConsent.getMode()
    return mode
  },

  /** Returns false until the mode has been loaded. */
  isBasic: () => mode === MODE_BASIC,

  /** Falls back to full mode if the native module fails, so that users aren't locked out. */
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
