import { HOST } from './hosts'
import { hostOf, url } from './url'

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

/** An address without what is meant for the user alone: as the analytics may have it, and others. */
export const withoutSecrets = (address: string) => without([...PRIVATE, INVITATION], address)

const read = (address: string) => url.toInfo(address.includes('://') ? address : `/${address}`)

/** Whether both lead to the same screen with the same arguments, by whatever kind of link. */
export function isSameAddress(one: string, other: string) {
  const [a, b] = [read(one), read(other)]
  return a.originpathname === b.originpathname && a.originsearch === b.originsearch
}

/** A screen's address as the address bar shows it: the path on the web host. */
export function shownAddress(address: string) {
  const { originpathname } = read(address)
  const path = originpathname === '/index' ? '/' : originpathname
  const query = without(PRIVATE, address).split(/\?(.*)/s)[1]
  return query ? `${path}?${query}` : path
}

/** An address as friends get it: a screen's lies on the web host, where everybody can open it. */
export function sharedAddress(address: string) {
  if (!address.startsWith('http')) return HOST + withoutSecrets(shownAddress(address))
  return hostOf(address) === hostOf(HOST) ? withoutSecrets(address) : address
}
