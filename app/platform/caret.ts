import type { TextInput } from 'react-native'

/** Moves the caret to the end of the text. Does nothing on phones, which place it there when a field gets the focus. */
export function moveCaretToEnd(_field: TextInput | null) {}

/** The field must have the focus. */
export const moveCaretToStart = (field: TextInput | null) => field?.setSelection(0, 0)
