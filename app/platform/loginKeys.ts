/** What passwords are encrypted with on their way to the sample service, unless settings name other keys. */
export const SAMPLE_LOGIN_KEY = 'panquosample2026'
export const SAMPLE_LOGIN_IV = 'kneadrisebake123'
