/** A browser has no gallery: saving is a download. */
export const gallery = {
  hasPermission: async () => true,
  requestPermission: async () => true,
  async save(address: string) {
    const answer = await fetch(address)
    if (!answer.ok) throw new Error(`Picture not loaded: ${answer.status}`)
    const link = document.createElement('a')
    link.href = URL.createObjectURL(await answer.blob())
    link.download = 'Panquo'
    link.click()
    URL.revokeObjectURL(link.href)
  },
}
