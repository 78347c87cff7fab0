/** With this `code` another app's error says that the user went back, which is no failure. */
export const USER_CANCELLED = 'ERR_USER_CANCELLED'
