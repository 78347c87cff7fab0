export const privacyConsent = { init() {}, isBasic: () => false, agree: async () => true }
