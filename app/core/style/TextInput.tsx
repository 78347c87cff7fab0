import { type RefAttributes, useEffect, useImperativeHandle, useRef } from 'react'
import { TextInput as NativeTextInput, StyleSheet, type TextInputProps } from 'react-native'
import { moveCaretToEnd } from '@/platform/caret'

/**
 * Text field that ignores the phone's font size setting. It has no padding: Android's default padding would cut off the
 * text in low fields. Multiline text starts at the top, and with `autoFocus` the cursor is at its end.
 */
export function TextInput({ style, ref, ...props }: TextInputProps & RefAttributes<NativeTextInput>) {
  const { multiline, autoFocus } = props
  const field = useRef<NativeTextInput>(null)
  useImperativeHandle(ref, () => field.current as NativeTextInput, [])
  // biome-ignore lint/correctness/useExhaustiveDependencies: `autoFocus` only matters on mount
  useEffect(() => {
    if (multiline && autoFocus) moveCaretToEnd(field.current)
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

/** Makes browsers end a text that doesn't fit with "…". Has no effect on phones. */
const ellipsisStyle: object = { textOverflow: 'ellipsis' }

const styles = StyleSheet.create({ field: { padding: 0, ...ellipsisStyle }, lines: { textAlignVertical: 'top' } })
