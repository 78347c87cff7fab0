import { setStringAsync } from 'expo-clipboard'

/** Gives whether the text is on the clipboard now. */
export const copyText = (text: string) => setStringAsync(text).catch(() => false)
