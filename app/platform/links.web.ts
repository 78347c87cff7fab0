/** The URL that the browser was opened with, or null for the home page, whose parameters are ignored. */
const initialUrl = window.location.pathname === '/' ? null : window.location.href

const isWebUrl = (address: string) => /^https?:\/\//.test(address)

/** Browsers don't tell which other apps exist, so only web links can be opened, in a new tab. */
export const links = {
  takeInitial: async () => initialUrl,
  subscribe: (_listener: (address: string) => void) => () => {},
  canOpen: async (address: string) => isWebUrl(address),
  async open(address: string) {
    if (!isWebUrl(address)) return false
    window.open(address, '_blank', 'noopener')
    return true
  },
}
