import { StyleSheet, type ViewStyle } from 'react-native'

/** Dims what lies below, as strongly as asked, and has its content in the middle. */
export const dimLayer = (opacity: number): ViewStyle => ({
  ...StyleSheet.absoluteFill,
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: `rgba(0,0,0,${opacity})`,
})
