import type { TextStyle } from 'react-native'

/** For a field of several lines that is as high as its text. On a phone all without a height are. */
export const growsWithText: TextStyle = {}
