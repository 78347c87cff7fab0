import type { ViewStyle } from 'react-native'

/** Without it a browser draws a picture that turns anew for every frame. */
export const ownLayer = { willChange: 'transform' } as ViewStyle
