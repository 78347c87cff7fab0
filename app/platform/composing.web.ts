let isCompositionActive = false

addEventListener('compositionstart', () => {
  isCompositionActive = true
})
addEventListener('compositionend', () => {
  isCompositionActive = false
})

/**
 * Whether an input method is still composing a word, e.g. Chinese characters from Latin letters. The text field already
 * contains the letters.
 */
export const isComposing = () => isCompositionActive
