/** For `useNativeDriver`: animations of opacity and transforms run beside the app's own thread. */
export const nativeDriver: boolean = true
