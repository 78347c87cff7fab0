import { setStringAsync } from 'expo-clipboard'

/** Copies the text to the clipboard. Resolves to false after a failure. */
export const copyText = (text: string) => setStringAsync(text).catch(() => false)
