import { HOST } from '@/core/router/hosts'

const { pathname, search } = window.location
/**
 * The page that the browser was opened with, as a URL of the website: the app itself may be on another host. Null for the
 * home page, whose parameters are ignored.
 */
const initialUrl = pathname === '/' ? null : HOST + pathname + search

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
