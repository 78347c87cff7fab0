import type { TextStyle } from 'react-native'

/**
 * Style of a multiline text field that grows with its text. Empty on phones, where all multiline fields without a fixed
 * height grow.
 */
export const autoGrowStyle: TextStyle = {}
