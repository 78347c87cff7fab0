import { BackHandler } from 'react-native'

/** The answer of a listener that has left the app. Without it the phone would leave once more. */
export const HAS_LEFT: boolean = true

/** The phone's back button. The newest listener is asked first; one that answers true has taken the press. */
export const backButton = {
  add(listener: () => boolean) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', listener)
    return () => subscription.remove()
  },
}
