import { BackHandler } from 'react-native'

/**
 * The value that a back button listener has to return after it has exited the app. With false, Android would exit the
 * app a second time.
 */
export const BACK_RESULT_AFTER_EXIT: boolean = true

/**
 * The phone's back button. A press calls the listeners, the newest first, until one returns true. `add` returns the
 * unsubscribe function.
 */
export const backButton = {
  add(listener: () => boolean) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', listener)
    return () => subscription.remove()
  },
}
