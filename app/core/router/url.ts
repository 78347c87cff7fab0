export interface UrlInfo {
  protocol: string
  hostname: string
  port: string
  /** The path's segments that are not empty. */
  pathname: string[]
  originpathname: string
  search: Record<string, string | null>
  originsearch: string
  hash: Record<string, string | null>
  originhash: string
}

/** No host holds a backslash: browsers take it for a slash, so that another host would follow than the one read here. */
const URL_FORM = /^(?:([A-Za-z]+):\/\/)?([^?#/:\\]*)(?::(\d+))?(\/[^?#]*)?(?:\?([^#]*))?(?:#([\s\S]*))?$/

/** Percent-decodes a text; one that cannot be decoded stays as it is. */
export function decode(text: string) {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

function toTable(query = '') {
  const table: Record<string, string | null> = {}
  for (const piece of query.split('&').filter(Boolean)) {
    const parts = piece.split('=')
    if (parts.length === 2) table[parts[0]] = decode(parts[1])
    else table[piece] = null
  }
  return table
}

function toText(table: Record<string, string | null>) {
  return Object.entries(table)
    .map(([key, value]) => (value === null ? key : `${key}=${encodeURIComponent(value)}`))
    .join('&')
}

function toInfo(address: unknown): UrlInfo {
  const form = typeof address === 'string' ? URL_FORM.exec(address) : null
  const [, protocol = '', hostname = '', port = '', path = '', query, fragment] = form ?? []
  const pathname = path.split('/').filter(Boolean)
  const search = toTable(query)
  const hash = toTable(fragment)
  return {
    protocol,
    hostname,
    port,
    pathname,
    originpathname: `/${pathname.join('/')}`,
    search,
    originsearch: query === undefined ? '' : `?${toText(search)}`,
    hash,
    originhash: fragment === undefined ? '' : `#${toText(hash)}`,
  }
}

type QueryArgs = Record<string, string | number | boolean | null | undefined>

/** Adds arguments to an address: absent ones are left out, the rest is encoded once. */
export function withQuery<A extends string>(address: A, args: QueryArgs): A | `${A}?${string}`
export function withQuery(address: string, args: QueryArgs) {
  const query = Object.entries(args)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => `${key}=${encodeURIComponent(String(value))}`)
    .join('&')
  if (!query) return address
  return `${address}${address.includes('?') ? '&' : '?'}${query}`
}

/** The route's path in an address: without scheme, host, query and the slashes at its ends. */
export function pathOf(address: string) {
  const rest = address.replace(/^(?:https?|file|pqo):\/\/[^/]*/, '').replace(/^\//, '')
  return rest
    .replace(/[?#][\s\S]*$/, '')
    .replace(/^\//, '')
    .replace(/\/$/, '')
}

/** The host with its port, in lower case: what links are judged by. */
export function hostOf(address: string) {
  const { hostname, port } = toInfo(address)
  return (port ? `${hostname}:${port}` : hostname).toLowerCase()
}

/** Whether the address lies on the domain or on a host below it. */
export function isOnDomain(address: string, domain: string) {
  const { hostname } = toInfo(address)
  const host = hostname.toLowerCase()
  return host === domain || host.endsWith(`.${domain}`)
}

export const url = { toInfo }
