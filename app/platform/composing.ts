/** A phone's keyboard hands over whole words. */
export const isComposing = () => false
