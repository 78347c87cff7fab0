let isUnderway = false

addEventListener('compositionstart', () => {
  isUnderway = true
})
addEventListener('compositionend', () => {
  isUnderway = false
})

/** Whether an input method is still putting a word together, whose letters are in the field already. */
export const isComposing = () => isUnderway
