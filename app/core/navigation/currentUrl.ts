let address = ''

/** The address of the screen that is on top, or is about to be. */
export const currentUrl = {
  get: () => address,
  set(next: string) {
    address = next
  },
}
