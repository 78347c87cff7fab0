let address = ''

/** The address of the current screen, or of the one that is about to open. */
export const currentUrl = {
  get: () => address,
  set(next: string) {
    address = next
  },
}
