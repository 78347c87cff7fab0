import type { TextStyle } from 'react-native'

/** Words on a picture, which may be light or dark. */
export const onPicture: TextStyle = { color: '#fff', textShadowColor: 'rgba(0, 0, 0, 0.5)', textShadowRadius: 6 }
