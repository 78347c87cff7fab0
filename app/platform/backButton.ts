import { BackHandler } from 'react-native'

/** The phone's back button. The newest listener is asked first; one that answers true has taken the press. */
export const backButton = {
  add(listener: () => boolean) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', listener)
    return () => subscription.remove()
  },
}
