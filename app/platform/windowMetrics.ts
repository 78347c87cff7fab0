import { Dimensions, PixelRatio } from 'react-native'

const { width, height } = Dimensions.get('window')

/**
 * Size of the app on the screen, and the heights of the phone's status bar (`top`) and navigation bar (`bottom`), which
 * overlap it. `mount` sets them before it loads the app. Use this instead of `Dimensions`: in a browser, the app may be
 * smaller than the window.
 */
export const windowMetrics = { width, height, top: 0, bottom: 0, pixelRatio: PixelRatio.get() }
