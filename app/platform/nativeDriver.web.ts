/** Value for `useNativeDriver`. Browsers run all animations on the JavaScript thread. */
export const supportsNativeDriver = false
