/** A promise that is kept after so many milliseconds. */
export const delay = (duration: number) => new Promise<void>((resolve) => setTimeout(resolve, duration))
