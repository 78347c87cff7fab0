/** Returns a promise that resolves after this many milliseconds. */
export const delay = (duration: number) => new Promise<void>((resolve) => setTimeout(resolve, duration))
