import type { Address } from '@/core/router/address'
import { HOST } from '@/core/router/hosts'
import { url } from '@/core/router/url'
import { parseUrl } from './parseUrl'
import { eager, membersOnly } from './routerTable'

const shown = eager(() => null)
const routers = {
  index: [{ path: 'self/(:num)', controller: shown }],
  'client/(:num)': membersOnly(shown),
  'recipe/(:num)': shown,
  'recipe/(:num)/edit': membersOnly(shown),
  'search/(:any)': shown,
  'search/detail/(:any)': shown,
  lesson: membersOnly(shown),
  'link/(:any)': shown,
  pqoLogin: shown,
}

const parse = (address: string) => parseUrl(address, routers)
const linkTo = (address: string) => `${HOST}/link/${encodeURIComponent(address)}`

test.each([
  ['recipe/5', { routeName: 'recipe/(:num)', data: { url: `${HOST}/recipe/5` }, mustLogin: false }],
  ['/recipe/5/edit/', { routeName: 'recipe/(:num)/edit', data: { url: `${HOST}/recipe/5/edit/` }, mustLogin: true }],
  ['self/12', { routeName: 'self/(:num)', data: { url: `${HOST}/self/12` }, isTabbar: true, mustLogin: false }],
  ['client/12', { routeName: 'client/(:num)', data: { url: `${HOST}/client/12` }, mustLogin: true }],
  ['pqoLogin', { routeName: 'pqoLogin', data: { url: 'pqoLogin' }, mustLogin: false }],
  [
    'pqo://app/lesson?contentId=5',
    { routeName: 'lesson', data: { url: 'pqo://app/lesson?contentId=5' }, mustLogin: true },
  ],
  ['search/%E7%B3%96', { routeName: 'search/(:any)', data: { url: `${HOST}/search/%E7%B3%96` }, mustLogin: false }],
  [
    'search/detail/a',
    { routeName: 'search/detail/(:any)', data: { url: `${HOST}/search/detail/a` }, mustLogin: false },
  ],
])('finds the route of "%s"', (address, route) => {
  expect(parse(address)).toEqual(route)
})

test.each([
  ['/recipe/abc', linkTo(`${HOST}/recipe/abc`)],
  ['search/a/b', linkTo(`${HOST}/search/a/b`)],
  ['https://example.org/a?b=1', linkTo('https://example.org/a?b=1')],
  ['Https://example.org/A', linkTo('https://example.org/A')],
  // The app's host in the query of another address doesn't make that an address of the app.
  [`https://example.org/?to=${HOST}/recipe/5`, linkTo(`https://example.org/?to=${HOST}/recipe/5`)],
  ['pqo://lesson', linkTo('pqo://lesson')],
  ['', linkTo(`${HOST}/`)],
])('opens "%s" as a web page inside the app', (address, target) => {
  expect(parse(address)).toMatchObject({ routeName: 'link/(:any)', data: { url: target } })
})

test('toInfo splits an address into its parts', () => {
  expect(url.toInfo('https://h:81/a//b/?x=1&y&z=a=b#k=v')).toEqual({
    protocol: 'https',
    hostname: 'h',
    port: '81',
    pathname: ['a', 'b'],
    originpathname: '/a/b',
    search: { x: '1', y: null, 'z=a=b': null },
    originsearch: '?x=1&y&z=a=b',
    hash: { k: 'v' },
    originhash: '#k=v',
  })
  expect(url.toInfo('/link/12').pathname).toEqual(['link', '12'])
  expect(url.toInfo(undefined)).toMatchObject({ hostname: '', originpathname: '/', search: {} })
})

test('toInfo returns query values that cannot be decoded unchanged', () => {
  expect(url.toInfo('/a?x=100%&y=%E7%B3%96').search).toEqual({ x: '100%', y: '糖' })
})

test('a string literal that matches no route does not compile, but any other string does', () => {
  const check = <A extends string>(address: Address<A>) => address
  const [id, link]: string[] = ['5', 'drafts']
  check(link)
  check('/auth/')
  check(`recipe/${id}/edit?isEdit=true`)
  // @ts-expect-error
  check('/drafts')
  // @ts-expect-error
  check(`/recipe/${id}/edti`)
})
