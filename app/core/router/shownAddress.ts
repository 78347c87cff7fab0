import { url } from './url'

/** Arguments that carry secrets or persons: neither the address bar nor the analytics get them. */
const PRIVATE = ['phone', 'securityCode', 'code', 'token']
/** Makes an assistant of who opens the link. It stays in the address bar, since a guest has to log in and come again. */
const INVITATION = 'inviteToken'

function without(names: string[], address: string) {
  const [rest, query] = address.split(/\?(.*)/s)
  if (!query) return address
  const kept = query.split('&').filter((piece) => !names.includes(piece.split('=')[0]))
  return kept.length ? `${rest}?${kept.join('&')}` : rest
}

/** An address as the analytics may have it. */
export const withoutSecrets = (address: string) => without([...PRIVATE, INVITATION], address)

/** A screen's address as the address bar shows it: the path on the web host. */
export function shownAddress(address: string) {
  const { originpathname } = url.toInfo(address.includes('://') ? address : `/${address}`)
  const path = originpathname === '/index' ? '/' : originpathname
  const query = without(PRIVATE, address).split(/\?(.*)/s)[1]
  return query ? `${path}?${query}` : path
}
