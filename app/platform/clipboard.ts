import { setStringAsync } from 'expo-clipboard'

/** Copies the text. Resolves to false if that failed. */
export const copyText = (text: string) => setStringAsync(text).catch(() => false)
