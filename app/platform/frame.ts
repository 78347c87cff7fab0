import { Dimensions, PixelRatio } from 'react-native'

const { width, height } = Dimensions.get('window')

/** The space that the app fills, measured once: nothing else asks for the size of the window. */
export const frame = { width, height, pixelRatio: PixelRatio.get() }
