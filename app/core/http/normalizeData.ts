/**
 * Matches the names of fields that hold numbers, e.g. `contentId`, `likeNum` or `isFollow`, if capitalized. Leaves out
 * names that may also stand for a text, such as `comment`.
 */
const NUMBER_FIELD_PATTERN =
  /(Is|Has|Have)[A-Z]|(Id|Nums?|Count|Type|Price|Point|Coin|Cost|Chance|Level|Style|State|Quantity|Ratio|Distance|ForceUpdate|TodaySign)$/
/** Numbers with more than 15 digits would lose the last ones. Those with leading zeros are codes. */
const NUMBER_TEXT_PATTERN = /^-?(0|[1-9]\d{0,14})(\.\d+)?$/

/**
 * Converts the data of a response to the types that the app declares, as servers differ:
 * - Numbers may arrive as strings, e.g. `{ likeNum: '3' }`. Texts such as names stay strings, even if they're numeric.
 * - Null is removed from objects and arrays, so that default values apply.
 * - If a page of a list has no rows, it may arrive as `{ count: 12, data: null }`: then `data` becomes an empty array.
 */
export function normalizeData<T>(value: T): T {
  if (Array.isArray(value)) return value.filter((element) => element !== null).map(normalizeData) as T
  if (typeof value !== 'object' || value === null) return value
  const isEmptyPage = 'count' in value && 'data' in value && value.data === null
  const members = Object.entries(isEmptyPage ? { ...value, data: [] } : value).filter(([, member]) => member !== null)
  return Object.fromEntries(members.map(([name, member]) => [name, normalizeMember(name, member)])) as T
}

const normalizeMember = (name: string, member: unknown) =>
  typeof member === 'string' && NUMBER_TEXT_PATTERN.test(member) && isNumberField(name)
    ? Number(member)
    : normalizeData(member)

const isNumberField = (name: string) => NUMBER_FIELD_PATTERN.test(name.charAt(0).toUpperCase() + name.slice(1))
