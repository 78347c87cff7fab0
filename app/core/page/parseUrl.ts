import { HOST } from '@/core/router/hosts'
import { hostOf, pathOf } from '@/core/router/url'
import type { RouterTable } from './routerTable'

export interface ParsedRoute {
  routeName: string
  data: { url: string }
  isTabbar?: boolean
  mustLogin?: boolean
}

const patterns = new Map<string, RegExp>()

function fits(pattern: string, path: string) {
  let form = patterns.get(pattern)
  if (!form) {
    form = new RegExp(`^${pattern.replace('(:num)', '[0-9]+').replace('(:any)', '[^/]+')}$`)
    patterns.set(pattern, form)
  }
  return form.test(path)
}

/** Shows what lies outside the app. */
export const WEB_PAGE = 'link/(:any)'

const linkTo = (address: string) => `${HOST}/link/${encodeURIComponent(address)}`

function normalise(address: string) {
  if (address.startsWith('http')) return hostOf(address) === hostOf(HOST) ? address : linkTo(address)
  if (address.startsWith('pqo')) return address
  return address.startsWith('/') ? HOST + address : `${HOST}/${address}`
}

/** Finds the route of an address. What no route knows becomes the in-app web page of that address. */
export function parseUrl(address: string, routers: RouterTable): ParsedRoute {
  const url = normalise(address)
  const path = pathOf(url)
  if (path) {
    const tab = routers.index.find((route) => fits(route.path, path))
    if (tab) return { routeName: tab.path, data: { url }, isTabbar: true, mustLogin: false }
    const routeName = Object.keys(routers).find((key) => key !== 'index' && fits(key, path))
    if (routeName) {
      const entry = routers[routeName]
      return { routeName, data: { url }, mustLogin: 'load' in entry && Boolean(entry.isForMembers) }
    }
  }
  return { routeName: WEB_PAGE, data: { url: linkTo(url) } }
}
