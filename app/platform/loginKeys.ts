/** Default key and initialization vector for encrypting passwords. The sample service uses the same. */
export const SAMPLE_LOGIN_KEY = 'panquosample2026'
export const SAMPLE_LOGIN_IV = 'kneadrisebake123'
