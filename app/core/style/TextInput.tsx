import { type RefAttributes, useEffect, useImperativeHandle, useRef } from 'react'
import { TextInput as NativeTextInput, StyleSheet, type TextInputProps } from 'react-native'
import { toEndOfText } from '@/platform/caret'

/**
 * A field that ignores the phone's font-size setting. A phone would add room of its own around the text, which cuts it
 * in low fields, and begin several lines in the middle. One that takes the focus by itself goes on where its text ends.
 */
export function TextInput({ style, ref, ...props }: TextInputProps & RefAttributes<NativeTextInput>) {
  const { multiline, autoFocus } = props
  const field = useRef<NativeTextInput>(null)
  useImperativeHandle(ref, () => field.current as NativeTextInput, [])
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a field that opens takes the focus by itself
  useEffect(() => {
    if (multiline && autoFocus) toEndOfText(field.current)
  }, [])
  return (
    <NativeTextInput
      allowFontScaling={false}
      {...props}
      ref={field}
      style={[styles.field, multiline && styles.lines, style]}
    />
  )
}
export type TextInput = NativeTextInput

/** In a browser a text that does not fit ends in dots. */
const dots: object = { textOverflow: 'ellipsis' }

const styles = StyleSheet.create({ field: { padding: 0, ...dots }, lines: { textAlignVertical: 'top' } })
