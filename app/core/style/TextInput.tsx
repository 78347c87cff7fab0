import type { RefAttributes } from 'react'
import { TextInput as NativeTextInput, StyleSheet, type TextInputProps } from 'react-native'

/**
 * A field that ignores the phone's font-size setting. A phone would add room of its own around the text, which cuts it
 * in low fields, and begin several lines in the middle.
 */
export const TextInput = ({ style, ...props }: TextInputProps & RefAttributes<NativeTextInput>) => (
  <NativeTextInput allowFontScaling={false} {...props} style={[styles.field, props.multiline && styles.lines, style]} />
)
export type TextInput = NativeTextInput

/** In a browser a text that does not fit ends in dots. */
const dots: object = { textOverflow: 'ellipsis' }

const styles = StyleSheet.create({ field: { padding: 0, ...dots }, lines: { textAlignVertical: 'top' } })
