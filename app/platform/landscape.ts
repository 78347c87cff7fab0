import { NavigationBar } from 'expo-navigation-bar'
import { lockAsync, OrientationLock } from 'expo-screen-orientation'
import { StatusBar } from 'react-native'

/** The phone's bars would lie over what is shown. */
function setBarsHidden(isHidden: boolean) {
  StatusBar.setHidden(isHidden)
  NavigationBar.setHidden(isHidden)
}

/**
 * Turns the screen on its side and gives it to the app alone, until the function that it gives is called. `onLeave` is
 * for browsers.
 */
export function enterLandscape(_onLeave: () => void) {
  lockAsync(OrientationLock.LANDSCAPE)
  setBarsHidden(true)
  return () => {
    lockAsync(OrientationLock.PORTRAIT_UP)
    setBarsHidden(false)
  }
}
