import { requireOptionalNativeModule } from 'expo'

interface ScreenOrientation {
  lockAsync(lock: number): Promise<void>
}

/** The module's numbers. */
const PORTRAIT_UP = 3
const LANDSCAPE = 5

const orientation = requireOptionalNativeModule<ScreenOrientation>('ExpoScreenOrientation')

/** Turns the screen on its side, and back with the function that it gives. `onLeave` is for browsers. */
export function enterLandscape(_onLeave: () => void) {
  orientation?.lockAsync(LANDSCAPE)
  return () => {
    orientation?.lockAsync(PORTRAIT_UP)
  }
}
