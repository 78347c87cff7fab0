import { url } from './url'

/** Arguments that carry secrets or persons: neither the address bar nor the analytics get them. */
const PRIVATE = new Set(['phone', 'securityCode', 'code', 'token'])

export function withoutSecrets(address: string) {
  const [rest, query] = address.split(/\?(.*)/s)
  if (!query) return address
  const shown = query.split('&').filter((piece) => !PRIVATE.has(piece.split('=')[0]))
  return shown.length ? `${rest}?${shown.join('&')}` : rest
}

/** A screen's address as the address bar shows it: the path on the web host. */
export function shownAddress(address: string) {
  const { originpathname } = url.toInfo(address.includes('://') ? address : `/${address}`)
  const path = originpathname === '/index' ? '/' : originpathname
  const query = withoutSecrets(address).split(/\?(.*)/s)[1]
  return query ? `${path}?${query}` : path
}
