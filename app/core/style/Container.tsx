import { StyleSheet, View, type ViewProps } from 'react-native'

/** The full-size root of a function-component screen. */
export const Container = ({ style, ...props }: ViewProps) => <View {...props} style={[styles.full, style]} />

const styles = StyleSheet.create({ full: { flex: 1 } })
