import type { TextStyle } from 'react-native'

/** Style for text on top of an image. The shadow keeps it readable on light images. */
export const textOnImageStyle: TextStyle = { color: '#fff', textShadowColor: 'rgba(0, 0, 0, 0.5)', textShadowRadius: 6 }
