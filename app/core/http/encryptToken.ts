import { encryptModule } from '@/platform/encrypt'

/**
 * The parameters of a request as strings, e.g. `{ ids: '[1 2]' }`. The request's signature, `csrfToken`, is computed
 * from them.
 */
export type EncryptData = Record<string, string>

const getTruthyEntries = (record: object) => Object.entries(record).filter(([, value]) => value)

/**
 * Formats a parameter as the server does when it checks a request's signature, e.g. `[1 2]` or `map[a:1 b:2]`. Arrays
 * are sorted as strings, so 10 comes before 9.
 */
function toCanonicalString(value: unknown): string {
  if (Array.isArray(value)) return value.length ? `[${[...value].sort().map(toCanonicalString).join(' ')}]` : ''
  if (value === null || typeof value !== 'object') return String(value)
  const texts = getTruthyEntries(value).map(([name, member]) => `${name}:${toCanonicalString(member)}`)
  return `map[${texts.sort().join(' ')}]`
}

export function paramsToEncryptData(params: object): EncryptData {
  const texts = getTruthyEntries(params).map(([name, value]) => [name, toCanonicalString(value)])
  return Object.fromEntries(texts.filter(([, text]) => text))
}

export const getEncryptToken = (params: object) => encryptModule.getToken(paramsToEncryptData(params))

/**
 * Whether the address is a signed API request. Web views must not open these: they would send the user's cookies along,
 * so that a link on any web page could delete the user's account.
 */
export const isApiRequest = (address: string) =>
  address
    .replace(/%[0-7][0-9a-f]/gi, (code) => decodeURIComponent(code))
    .replace(/\s/g, '')
    .includes('csrfToken=')
