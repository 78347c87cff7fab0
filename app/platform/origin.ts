/** The base URL of the sample service as an Android emulator sees the developer's machine. */
export const origin: string = 'http://10.0.2.2:4100'
