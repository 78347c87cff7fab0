import { encryptModule } from '@/platform/encrypt'

/** The canonical text of each parameter: what the request token is made from. */
export type EncryptData = Record<string, string>

const members = (record: object) => Object.entries(record).filter(([, value]) => value)

/** The plain `sort` compares the elements' texts, so 10 comes before 9, as the service does it. */
function toCanonical(value: unknown): string {
  if (Array.isArray(value)) return value.length ? `[${[...value].sort().map(toCanonical).join(' ')}]` : ''
  if (value === null || typeof value !== 'object') return String(value)
  const texts = members(value).map(([name, member]) => `${name}:${toCanonical(member)}`)
  return `map[${texts.sort().join(' ')}]`
}

export function paramsToEncryptData(params: object): EncryptData {
  const texts = members(params).map(([name, value]) => [name, toCanonical(value)])
  return Object.fromEntries(texts.filter(([, text]) => text))
}

export const getEncryptToken = (params: object) => encryptModule.getToken(paramsToEncryptData(params))
