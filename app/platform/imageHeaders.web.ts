/** A browser sends no headers of ours with a picture. */
export const sendsImageHeaders: boolean = false
