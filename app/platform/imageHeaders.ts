/** Whether a picture's request can carry headers. */
export const sendsImageHeaders: boolean = true
