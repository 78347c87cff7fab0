export interface UrlInfo {
  protocol: string
  hostname: string
  port: string
  /** The parts of the path, e.g. `['recipe', '5']`. */
  pathname: string[]
  originpathname: string
  search: Record<string, string | null>
  originsearch: string
  hash: Record<string, string | null>
  originhash: string
}

/**
 * Doesn't match URLs with a backslash in the host. Browsers read a backslash as a slash, so they would open a different
 * host than the one found here.
 */
const URL_PATTERN = /^(?:([A-Za-z]+):\/\/)?([^?#/:\\]*)(?::(\d+))?(\/[^?#]*)?(?:\?([^#]*))?(?:#([\s\S]*))?$/

export function decodeSafely(text: string) {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

function parseQuery(query = '') {
  const table: Record<string, string | null> = {}
  for (const piece of query.split('&').filter(Boolean)) {
    const parts = piece.split('=')
    if (parts.length === 2) table[parts[0]] = decodeSafely(parts[1])
    else table[piece] = null
  }
  return table
}

function formatQuery(table: Record<string, string | null>) {
  return Object.entries(table)
    .map(([key, value]) => (value === null ? key : `${key}=${encodeURIComponent(value)}`))
    .join('&')
}

function toInfo(address: unknown): UrlInfo {
  const form = typeof address === 'string' ? URL_PATTERN.exec(address) : null
  const [, protocol = '', hostname = '', port = '', path = '', query, fragment] = form ?? []
  const pathname = path.split('/').filter(Boolean)
  const search = parseQuery(query)
  const hash = parseQuery(fragment)
  return {
    protocol,
    hostname,
    port,
    pathname,
    originpathname: `/${pathname.join('/')}`,
    search,
    originsearch: query === undefined ? '' : `?${formatQuery(search)}`,
    hash,
    originhash: fragment === undefined ? '' : `#${formatQuery(hash)}`,
  }
}

type QueryArgs = Record<string, string | number | boolean | null | undefined>

/** Leaves out parameters that are null or undefined. */
export function withQuery<A extends string>(address: A, args: QueryArgs): A | `${A}?${string}`
export function withQuery(address: string, args: QueryArgs) {
  const query = Object.entries(args)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => `${key}=${encodeURIComponent(String(value))}`)
    .join('&')
  if (!query) return address
  return `${address}${address.includes('?') ? '&' : '?'}${query}`
}

/** Returns the path of an address in the form that routes have, e.g. "recipe/5". */
export function getRoutePath(address: string) {
  const rest = address.replace(/^(?:https?|file|pqo):\/\/[^/]*/, '').replace(/^\//, '')
  return rest
    .replace(/[?#][\s\S]*$/, '')
    .replace(/^\//, '')
    .replace(/\/$/, '')
}

/** Returns the host and port in lower case, e.g. "panquo.test:8080". */
export function getUrlHost(address: string) {
  const { hostname, port } = toInfo(address)
  return (port ? `${hostname}:${port}` : hostname).toLowerCase()
}

export function isOnDomain(address: string, domain: string) {
  const { hostname } = toInfo(address)
  const host = hostname.toLowerCase()
  return host === domain || host.endsWith(`.${domain}`)
}

export const url = { toInfo }
