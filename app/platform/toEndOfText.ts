import type { TextInput } from 'react-native'

/** Where somebody types on: a phone begins there by itself. */
export function toEndOfText(_field: TextInput | null) {}
