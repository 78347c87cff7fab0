/** Whether image requests can have custom headers. If not, their signature is added to the URL instead. */
export const canSendImageHeaders: boolean = true
