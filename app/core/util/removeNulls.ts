/** Removes null from the objects and arrays of a server response, so that default values apply. */
export function removeNulls<T>(value: T): T {
  if (Array.isArray(value)) return value.filter((element) => element !== null).map(removeNulls) as T
  if (typeof value !== 'object' || value === null) return value
  const members = Object.entries(value).filter(([, member]) => member !== null)
  return Object.fromEntries(members.map(([name, member]) => [name, removeNulls(member)])) as T
}
