/** For plain records of the service: null in them reads like an absent member, so that defaults hold. */
export function withoutNulls<T>(value: T): T {
  if (Array.isArray(value)) return value.filter((element) => element !== null).map(withoutNulls) as T
  if (typeof value !== 'object' || value === null) return value
  const members = Object.entries(value).filter(([, member]) => member !== null)
  return Object.fromEntries(members.map(([name, member]) => [name, withoutNulls(member)])) as T
}
