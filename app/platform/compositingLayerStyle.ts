import type { ViewStyle } from 'react-native'

/**
 * Style for an image that is rotated or scaled by an animation. Empty on phones, which don't repaint the image for each
 * frame.
 */
export const compositingLayerStyle: ViewStyle = {}
