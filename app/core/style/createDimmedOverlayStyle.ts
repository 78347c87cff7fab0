import { StyleSheet, type ViewStyle } from 'react-native'

export const createDimmedOverlayStyle = (opacity: number): ViewStyle => ({
  ...StyleSheet.absoluteFill,
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: `rgba(0,0,0,${opacity})`,
})
