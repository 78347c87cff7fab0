import type { KeyboardEvent } from 'react'

/** What an input method is still composing. */
const COMPOSING = 229

/** With shift the key begins a new line. */
export const sendsOnReturn = (send: () => void) => ({
  onKeyPress(event: KeyboardEvent) {
    const { isComposing, keyCode } = event.nativeEvent
    if (event.key !== 'Enter' || event.shiftKey || isComposing || keyCode === COMPOSING) return
    event.preventDefault()
    send()
  },
})
