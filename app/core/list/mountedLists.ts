import { isList, isMap } from 'immutable'
import { WeakList } from '@/core/util/WeakList'

/** An Immutable.js map whose fields aren't known, such as a row of any list. */
export interface AnyRow {
  isEmpty(): boolean
  getIn(path: Iterable<unknown>, fallback?: unknown): unknown
  setIn(path: Iterable<unknown>, value: unknown): this
}

export type RowPredicate = (row: AnyRow) => boolean
/** Returns the changed row, or the same row to leave it as it is. */
export type RowPatcher = (row: AnyRow) => AnyRow

/** A list or a single record that also shows the changes that the user makes on other screens. */
export interface MountedList {
  /** Applies the patch to all rows, and re-renders if it has changed any. */
  patchAll(patch: RowPatcher): void
  removeAll(matches: RowPredicate): void
  /** Returns whether the last load had failed. */
  retryIfFailed(): boolean
}

const registeredLists = new WeakList<MountedList>()

/** Identifies a record in any list by one of its fields, e.g. a post by `{ contentId: 5 }`. */
export type RecordSelector = Record<string, unknown>
type FieldValues = Record<string, unknown>

const toRowPredicate = (subject: RecordSelector): RowPredicate => {
  const members = Object.entries(subject)
  // An undefined id matches no row. Otherwise, it would match all rows that don't have this field.
  return (row) => members.every(([name, value]) => value != null && String(row.getIn([name])) === String(value))
}

/**
 * Returns the value with the patch applied to it and to all records within it, such as the author of a post. With
 * `isFast`, leaves out the records within the rows of lists.
 */
export function patchNestedRecords<Value>(value: Value, patch: RowPatcher, isFast = false): Value {
  if (isList(value)) {
    const patchRow = (row: unknown) =>
      isFast && isMap(row) ? patch(row as unknown as AnyRow) : patchNestedRecords(row, patch)
    return value.map(patchRow) as Value
  }
  if (!isMap(value)) return value
  let next = value
  // Not `map`, which sets every member again: with thousands of rows, that would block the app for seconds.
  value.forEach((member, name) => {
    if (isList(member) || isMap(member)) next = next.set(name, patchNestedRecords(member, patch, isFast))
  })
  return patch(next as unknown as AnyRow) as Value
}

/**
 * The registry of the lists and records of all open screens, including those below the current one. It applies changes
 * and deletions to every copy of a record, so that all screens show the same:
 *
 *     mountedLists.removeRecord({ contentId: postId })
 *     mountedLists.updateRecord({ contentId: recipeId }, { title, coverTitle: title })
 */
export const mountedLists = {
  add(rows: MountedList) {
    registeredLists.add(rows)
  },
  /** Applies the patch to all copies of a record. */
  patchRecord(subject: RecordSelector, patch: RowPatcher) {
    const matches = toRowPredicate(subject)
    for (const rows of registeredLists) rows.patchAll((row) => (matches(row) ? patch(row) : row))
  },
  /**
   * Sets new field values in all copies of a record that the user has edited, also in nested ones. Fields that a copy
   * doesn't have aren't added. Pass a function if the values depend on the copy.
   */
  updateRecord(subject: RecordSelector, members: FieldValues | ((row: AnyRow) => FieldValues)) {
    const matches = toRowPredicate(subject)
    const setMembers: RowPatcher = (row) => {
      if (!matches(row)) return row
      const changes = typeof members === 'function' ? members(row) : members
      const own = Object.entries(changes).filter(([name]) => row.getIn([name]) !== undefined)
      return own.reduce((changed, [name, value]) => changed.setIn([name], value), row)
    }
    for (const rows of registeredLists) rows.patchAll((row) => patchNestedRecords(row, setMembers))
  },
  removeRecord(subject: RecordSelector) {
    for (const rows of registeredLists) rows.removeAll(toRowPredicate(subject))
  },
  /** Returns whether any load had failed. */
  retryFailedLoads: () => [...registeredLists].filter((rows) => rows.retryIfFailed()).length > 0,
}
