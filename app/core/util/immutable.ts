import { fromJS, type List, type MapOf } from 'immutable'

/** A record of the service as the models hold it: immutable maps and lists all the way down. */
export type Immutable<T> = T extends readonly (infer Element)[]
  ? List<Immutable<Element>>
  : T extends object
    ? MapOf<{ [Key in keyof T]: Immutable<T[Key]> }>
    : T

export const toImmutable = <T>(value: T) => fromJS(value) as unknown as Immutable<T>

/** Any immutable record that has these members, whatever else it holds. */
export interface RecordWith<T> {
  get<Key extends keyof T>(key: Key): Immutable<T[Key]>
}
