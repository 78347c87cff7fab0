import type { TextStyle } from 'react-native'

/** The shadow keeps the white text readable on light images. */
export const textOnImageStyle: TextStyle = { color: '#fff', textShadowColor: 'rgba(0, 0, 0, 0.5)', textShadowRadius: 6 }
