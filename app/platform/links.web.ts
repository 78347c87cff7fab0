/** At its root the browser has opened the app itself, whatever arguments follow. */
const initial = window.location.pathname === '/' ? null : window.location.href

const isWeb = (address: string) => /^https?:\/\//.test(address)

/** A browser tells no page which other apps there are; web addresses open a new tab. */
export const links = {
  takeInitial: async () => initial,
  subscribe: (_listener: (address: string) => void) => () => {},
  canOpen: async (address: string) => isWeb(address),
  async open(address: string) {
    if (!isWeb(address)) return false
    window.open(address, '_blank', 'noopener')
    return true
  },
}
