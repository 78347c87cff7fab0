import { requireOptionalNativeModule } from 'expo'
import { StatusBar } from 'react-native'

interface ScreenOrientation {
  lockAsync(lock: number): Promise<void>
}

interface NavigationBar {
  setHidden(isHidden: boolean): Promise<void>
}

/** The module's numbers. */
const PORTRAIT_UP = 3
const LANDSCAPE = 5

const orientation = requireOptionalNativeModule<ScreenOrientation>('ExpoScreenOrientation')

const navigationBar = requireOptionalNativeModule<NavigationBar>('ExpoNavigationBar')

/** The phone's bars would lie over what is shown. */
function setBarsHidden(isHidden: boolean) {
  StatusBar.setHidden(isHidden)
  navigationBar?.setHidden(isHidden)
}

/**
 * Turns the screen on its side and gives it to the app alone, until the function that it gives is called. `onLeave` is
 * for browsers.
 */
export function enterLandscape(_onLeave: () => void) {
  orientation?.lockAsync(LANDSCAPE)
  setBarsHidden(true)
  return () => {
    orientation?.lockAsync(PORTRAIT_UP)
    setBarsHidden(false)
  }
}
