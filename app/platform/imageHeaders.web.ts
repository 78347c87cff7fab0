/** Browsers can't send custom headers with image requests. */
export const canSendImageHeaders: boolean = false
