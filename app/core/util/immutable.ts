import { fromJS, Map as ImmutableMap, isKeyed, type List } from 'immutable'

/** A record of the service as the models hold it: immutable maps and lists all the way down. */
export type Immutable<T> = T extends readonly (infer Element)[]
  ? List<Immutable<Element>>
  : T extends object
    ? Rec<{ [Key in keyof T]: Immutable<T[Key]> }>
    : T

/**
 * The library's map as a record with members of its own. The library's type for that costs the compiler a second
 * for every few pages, and it lets a misspelt member pass where a default value is given: here `??` gives one.
 */
export interface Rec<T> {
  get<Key extends keyof T>(key: Key): T[Key]
  has(key: keyof T): boolean
  set<Key extends keyof T>(key: Key, value: T[Key]): this
  update<Key extends keyof T>(key: Key, change: (value: T[Key]) => T[Key]): this
  merge(members: Partial<T> | Rec<Partial<T>>): this
  remove(key: keyof T): this
  getIn(path: Iterable<unknown>, fallback?: unknown): unknown
  setIn(path: Iterable<unknown>, value: unknown): this
  isEmpty(): boolean
  toJS(): object
}

/** A record whose members are immutable already. */
export const rec = <T extends object>(members: T) => ImmutableMap(members) as unknown as Rec<T>

/** Null in a record reads like an absent member. */
export const toImmutable = <T>(value: T) =>
  fromJS(value, (_, members) =>
    isKeyed(members) ? members.map((member) => member ?? undefined).toMap() : members.toList(),
  ) as Immutable<T>
