import type { TextInput } from 'react-native'

/** Moves the caret to the end of the text and scrolls there: browsers focus a multiline field at its first letter. */
export function moveCaretToEnd(field: TextInput | null) {
  const area = field as unknown as HTMLTextAreaElement | null
  if (!area) return
  area.setSelectionRange(area.value.length, area.value.length)
  area.scrollTop = area.scrollHeight
}

export const moveCaretToStart = (field: TextInput | null) =>
  (field as unknown as HTMLInputElement | null)?.setSelectionRange(0, 0)
