import type { TextInput } from 'react-native'

/** Where somebody types on: a phone begins there by itself. */
export function toEndOfText(_field: TextInput | null) {}

/** Somebody types in front of what stands there. The field has the focus. */
export const toStartOfText = (field: TextInput | null) => field?.setSelection(0, 0)
