import type { ViewStyle } from 'react-native'

/**
 * Style for a picture that is rotated or scaled by an animation. Without this style, browsers repaint the picture for
 * each frame.
 */
export const compositingLayerStyle = { willChange: 'transform' } as ViewStyle
