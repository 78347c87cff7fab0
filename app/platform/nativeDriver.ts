/** Value for `useNativeDriver`. Phones can run animations of opacity and transforms outside the JavaScript thread. */
export const supportsNativeDriver: boolean = true
