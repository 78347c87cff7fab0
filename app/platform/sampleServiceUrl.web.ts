/** URL of the sample service, which also serves the app to the browser. */
export const sampleServiceUrl = window.location.origin
