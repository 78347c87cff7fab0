import { NavigationBar } from 'expo-navigation-bar'
import { lockAsync, OrientationLock } from 'expo-screen-orientation'
import { StatusBar } from 'react-native'

/** Hides or shows the phone's status and navigation bars, which would cover a full-screen video. */
function setBarsHidden(isHidden: boolean) {
  StatusBar.setHidden(isHidden)
  NavigationBar.setHidden(isHidden)
}

/**
 * Switches to full screen in landscape orientation. Returns the function that switches back. `_onLeave` is never called
 * on phones, only in browsers.
 */
export function enterLandscape(_onLeave: () => void) {
  lockAsync(OrientationLock.LANDSCAPE)
  setBarsHidden(true)
  return () => {
    lockAsync(OrientationLock.PORTRAIT_UP)
    setBarsHidden(false)
  }
}
