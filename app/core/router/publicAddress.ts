import { HOST } from './hosts'
import { getUrlHost, url } from './url'

/**
 * Query parameters with secrets or personal data. They must not appear in the browser's address bar or in analytics.
 */
const PRIVATE_PARAMS = ['phone', 'securityCode', 'code', 'token']
/**
 * Query parameter that makes the user who opens the link an assistant in a live lesson. Unlike the parameters above, it
 * stays in the address bar: guests have to log in first, and then open the link again.
 */
const INVITE_TOKEN_PARAM = 'inviteToken'

function removeParams(names: string[], address: string) {
  const [rest, query] = address.split(/\?(.*)/s)
  if (!query) return address
  const kept = query.split('&').filter((piece) => !names.includes(piece.split('=')[0]))
  return kept.length ? `${rest}?${kept.join('&')}` : rest
}

/** Removes the private query parameters and the invite token from an address, for analytics and for sharing. */
export const removeSecrets = (address: string) => removeParams([...PRIVATE_PARAMS, INVITE_TOKEN_PARAM], address)

const parseAddress = (address: string) => url.toInfo(address.includes('://') ? address : `/${address}`)

/** Whether both addresses open the same screen with the same parameters. One may be a deep link and the other a URL. */
export function isSameAddress(one: string, other: string) {
  const [a, b] = [parseAddress(one), parseAddress(other)]
  return a.originpathname === b.originpathname && a.originsearch === b.originsearch
}

/** Returns what the browser's address bar shows for a screen, e.g. "/recipe/5". */
export function toAddressBarPath(address: string) {
  const { originpathname } = parseAddress(address)
  const path = originpathname === '/index' ? '/' : originpathname
  const query = removeParams(PRIVATE_PARAMS, address).split(/\?(.*)/s)[1]
  return query ? `${path}?${query}` : path
}

/**
 * Returns the URL to share for an address. Screens of the app are shared as pages of the website, which everybody can
 * open.
 */
export function toShareUrl(address: string) {
  if (!address.startsWith('http')) return HOST + removeSecrets(toAddressBarPath(address))
  return getUrlHost(address) === getUrlHost(HOST) ? removeSecrets(address) : address
}
