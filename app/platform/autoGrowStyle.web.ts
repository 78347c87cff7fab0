import type { TextStyle } from 'react-native'

export const autoGrowStyle = { fieldSizing: 'content' } as TextStyle
