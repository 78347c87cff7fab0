import { Dimensions, PixelRatio } from 'react-native'

const { width, height } = Dimensions.get('window')

/**
 * The space that the app fills, and how much of it the phone's own bars cover at the top and the bottom. `mount` knows
 * them before the app is read, and nothing else asks for the size of the window.
 */
export const frame = { width, height, top: 0, bottom: 0, pixelRatio: PixelRatio.get() }
