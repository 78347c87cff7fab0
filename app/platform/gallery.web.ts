/** A browser has no gallery: saving is a download. */
export const gallery = {
  hasPermission: async () => true,
  requestPermission: async () => true,
  async save(address: string) {
    // Anybody may have written its address: it does nothing in the user's name.
    const answer = await fetch(address, { credentials: 'omit' })
    if (!answer.ok) throw new Error(`Picture not loaded: ${answer.status}`)
    const link = document.createElement('a')
    link.href = URL.createObjectURL(await answer.blob())
    link.download = 'Panquo'
    link.click()
    URL.revokeObjectURL(link.href)
  },
}
