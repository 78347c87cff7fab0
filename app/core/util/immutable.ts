import { fromJS, Map as ImmutableMap, isKeyed, isList, isMap, type List } from 'immutable'

/** Type of server data in the models: its objects and arrays are converted to maps and lists of Immutable.js. */
export type Immutable<T> = T extends readonly (infer Element)[]
  ? List<Immutable<Element>>
  : T extends object
    ? ImmutableRecord<{ [Key in keyof T]: Immutable<T[Key]> }>
    : T

/**
 * An Immutable.js map with a type for each key. The library's own type for this, `MapOf`, makes type checking much
 * slower, and accepts misspelled keys in `get(key, defaultValue)`. Use `get(key) ?? defaultValue` with this one.
 */
export interface ImmutableRecord<T> {
  get<Key extends keyof T>(key: Key): T[Key]
  has(key: keyof T): boolean
  set<Key extends keyof T>(key: Key, value: T[Key]): this
  update<Key extends keyof T>(key: Key, change: (value: T[Key]) => T[Key]): this
  merge(members: Partial<T> | ImmutableRecord<Partial<T>>): this
  remove(key: keyof T): this
  getIn(path: Iterable<unknown>, fallback?: unknown): unknown
  setIn(path: Iterable<unknown>, value: unknown): this
  isEmpty(): boolean
  toJS(): object
}

/** Creates a map from an object whose values are already immutable. */
export const createRecord = <T extends object>(members: T) => ImmutableMap(members) as unknown as ImmutableRecord<T>

/** Converts server data to maps and lists of Immutable.js. Null values in objects become undefined. */
export const toImmutable = <T>(value: T) =>
  fromJS(value, (_, members) =>
    isKeyed(members) ? members.map((member) => member ?? undefined).toMap() : members.toList(),
  ) as Immutable<T>

/** Returns whether `toImmutable(data)` would equal the value. Much faster than converting the data to compare them. */
export function isEqualToData(value: unknown, data: unknown): boolean {
  if (typeof data !== 'object' || data === null) return value === data || value === (data ?? undefined)
  if (Array.isArray(data))
    return isList(value) && value.size === data.length && data.every((item, i) => isEqualToData(value.get(i), item))
  const members = Object.entries(data)
  return (
    isMap(value) &&
    value.size === members.length &&
    members.every(([name, member]) => value.has(name) && isEqualToData(value.get(name), member))
  )
}
