/** Whether an input method is still composing a word. Always false on phones, whose keyboards insert whole words. */
export const isComposing = () => false
