import type { KeyboardEvent } from 'react'
import type { TextInputProps } from 'react-native'

/** `keyCode` of key presses that an input method handles, e.g. to compose a Chinese word. */
const INPUT_METHOD_KEY_CODE = 229

/** Returns props for a multiline text field in which Enter sends the text, and Shift+Enter starts a new line. */
export const getSendOnReturnProps = (send: () => void): TextInputProps => ({
  onKeyPress(event) {
    // React Native for Web passes the browser's complete keyboard event.
    const { key, shiftKey, nativeEvent } = event as unknown as KeyboardEvent
    if (key !== 'Enter' || shiftKey || nativeEvent.isComposing || nativeEvent.keyCode === INPUT_METHOD_KEY_CODE) return
    event.preventDefault()
    send()
  },
})
