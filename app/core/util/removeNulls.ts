/**
 * Removes null from the objects and arrays of a server response, so that default values apply. If a page of a list has
 * no rows, the server may send `{ count: 12, data: null }`: then `data` becomes an empty array.
 */
export function removeNulls<T>(value: T): T {
  if (Array.isArray(value)) return value.filter((element) => element !== null).map(removeNulls) as T
  if (typeof value !== 'object' || value === null) return value
  const isEmptyPage = 'count' in value && 'data' in value && value.data === null
  const members = Object.entries(isEmptyPage ? { ...value, data: [] } : value).filter(([, member]) => member !== null)
  return Object.fromEntries(members.map(([name, member]) => [name, removeNulls(member)])) as T
}
