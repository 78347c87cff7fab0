/** URL of the sample service. An Android emulator reaches the developer's machine as 10.0.2.2. */
export const sampleServiceUrl: string = 'http://10.0.2.2:4100'
