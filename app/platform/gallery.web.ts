/** Browsers have no gallery: saving a picture downloads it. */
export const gallery = {
  hasPermission: async () => true,
  requestPermission: async () => true,
  async save(address: string) {
    // Send no cookies: the URL may come from another user, and must not be able to do anything in this user's account.
    const answer = await fetch(address, { credentials: 'omit' })
    if (!answer.ok) throw new Error(`Picture not loaded: ${answer.status}`)
    const link = document.createElement('a')
    link.href = URL.createObjectURL(await answer.blob())
    link.download = 'Panquo'
    link.click()
    URL.revokeObjectURL(link.href)
  },
}
