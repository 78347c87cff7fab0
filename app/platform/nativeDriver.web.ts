/** A browser animates on the page's own thread. */
export const nativeDriver = false
