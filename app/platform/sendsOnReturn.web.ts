import type { KeyboardEvent } from 'react'
import type { TextInputProps } from 'react-native'

/** What an input method is still composing. */
const COMPOSING = 229

/** With shift the key begins a new line. */
export const sendsOnReturn = (send: () => void): TextInputProps => ({
  onKeyPress(event) {
    // In a browser it is the whole event of the keyboard.
    const { key, shiftKey, nativeEvent } = event as unknown as KeyboardEvent
    if (key !== 'Enter' || shiftKey || nativeEvent.isComposing || nativeEvent.keyCode === COMPOSING) return
    event.preventDefault()
    send()
  },
})
