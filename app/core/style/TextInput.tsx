import type { RefAttributes } from 'react'
import { TextInput as NativeTextInput, type TextInputProps } from 'react-native'

/** A field that ignores the phone's font-size setting. */
export const TextInput = (props: TextInputProps & RefAttributes<NativeTextInput>) => (
  <NativeTextInput allowFontScaling={false} {...props} />
)
export type TextInput = NativeTextInput
