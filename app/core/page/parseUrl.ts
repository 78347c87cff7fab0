import { HOST } from '@/core/router/hosts'
import { getRoutePath, getUrlHost } from '@/core/router/url'
import type { RouterTable } from './routerTable'

export interface ParsedRoute {
  routeName: string
  data: { url: string }
  isTabbar?: boolean
  mustLogin?: boolean
}

const routeRegExps = new Map<string, RegExp>()

function matchesPattern(pattern: string, path: string) {
  let regExp = routeRegExps.get(pattern)
  if (!regExp) {
    regExp = new RegExp(`^${pattern.replace('(:num)', '[0-9]+').replace('(:any)', '[^/]+')}$`)
    routeRegExps.set(pattern, regExp)
  }
  return regExp.test(path)
}

/** Route that shows a web page inside the app. `(:any)` stands for the encoded URL of that page. */
export const WEB_PAGE_ROUTE = 'link/(:any)'

const toWebPageUrl = (address: string) => `${HOST}/link/${encodeURIComponent(address)}`

function toAppUrl(address: string) {
  if (address.startsWith('http')) return getUrlHost(address) === getUrlHost(HOST) ? address : toWebPageUrl(address)
  if (address.startsWith('pqo')) return address
  return address.startsWith('/') ? HOST + address : `${HOST}/${address}`
}

/** Addresses without a route of their own open as a web page inside the app. */
export function parseUrl(address: string, routers: RouterTable): ParsedRoute {
  // Users may write "Https://", because phones capitalize the first letter of a text.
  const url = toAppUrl(address.replace(/^\w+:\/\//, (scheme) => scheme.toLowerCase()))
  const path = getRoutePath(url)
  if (path) {
    const tab = routers.index.find((route) => matchesPattern(route.path, path))
    if (tab) return { routeName: tab.path, data: { url }, isTabbar: true, mustLogin: false }
    const routeName = Object.keys(routers).find((key) => key !== 'index' && matchesPattern(key, path))
    if (routeName) {
      const entry = routers[routeName]
      return { routeName, data: { url }, mustLogin: 'load' in entry && Boolean(entry.isForMembers) }
    }
  }
  return { routeName: WEB_PAGE_ROUTE, data: { url: toWebPageUrl(url) } }
}
