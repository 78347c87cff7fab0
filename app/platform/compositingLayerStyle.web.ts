import type { ViewStyle } from 'react-native'

/**
 * Style for an image that is rotated or scaled by an animation. Without it, browsers repaint the image for each frame.
 */
export const compositingLayerStyle = { willChange: 'transform' } as ViewStyle
