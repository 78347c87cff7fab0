import { StyleSheet, type ViewStyle } from 'react-native'

/** Returns the style of a view that covers and dims everything below it. Its children are centered. */
export const createDimmedOverlayStyle = (opacity: number): ViewStyle => ({
  ...StyleSheet.absoluteFill,
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: `rgba(0,0,0,${opacity})`,
})
