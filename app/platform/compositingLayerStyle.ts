import type { ViewStyle } from 'react-native'

/**
 * Style for a picture that is rotated or scaled by an animation. Phones need none: they don't repaint it for each
 * frame.
 */
export const compositingLayerStyle: ViewStyle = {}
