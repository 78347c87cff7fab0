import type { ViewStyle } from 'react-native'

/** For a picture that an animation turns or scales. The phone does so without drawing it again. */
export const ownLayer: ViewStyle = {}
