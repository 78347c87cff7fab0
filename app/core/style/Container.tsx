import { StyleSheet, View, type ViewProps } from 'react-native'

/** A view that fills its parent, such as a whole screen. */
export const Container = ({ style, ...props }: ViewProps) => <View {...props} style={[styles.full, style]} />

const styles = StyleSheet.create({ full: { flex: 1 } })
