import type { TextInput } from 'react-native'

/** A browser begins before the first letter of several lines, and shows these. */
export function toEndOfText(field: TextInput | null) {
  const area = field as unknown as HTMLTextAreaElement | null
  if (!area) return
  area.setSelectionRange(area.value.length, area.value.length)
  area.scrollTop = area.scrollHeight
}

export const toStartOfText = (field: TextInput | null) =>
  (field as unknown as HTMLInputElement | null)?.setSelectionRange(0, 0)
