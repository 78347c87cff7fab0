import { isList, isMap } from 'immutable'
import { WeakList } from '@/core/util/WeakList'

/** An Immutable.js map whose fields aren't known, such as a row of any list. */
export interface AnyRow {
  isEmpty(): boolean
  getIn(path: Iterable<unknown>, fallback?: unknown): unknown
  setIn(path: Iterable<unknown>, value: unknown): this
}

export type RowPredicate = (row: AnyRow) => boolean
/** Returns the changed row, or undefined to leave the row as it is. */
export type RowPatcher = (row: AnyRow) => AnyRow | undefined

/** A list or a single record that also shows the changes that the user makes on other screens. */
export interface MountedList {
  /**
   * Applies the patch to all rows, and re-renders if it has changed any. With `isUnconfirmed`, the server hasn't
   * confirmed the change yet.
   */
  patchAll(patch: RowPatcher, isUnconfirmed?: boolean): void
  removeAll(matches: RowPredicate): void
  /** Returns whether the last load had failed. */
  retryIfFailed?(): boolean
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

/** Returns the value with the patch applied to it and to all records within it, such as the author of a post. */
function patchNestedRecords<Value>(value: Value, patch: RowPatcher): Value {
  if (isList(value)) return value.map((row) => patchNestedRecords(row, patch)) as Value
  if (!isMap(value)) return value
  let next = value
  // Not `map`, which sets every member again: with thousands of rows, that would block the app for seconds.
  value.forEach((member, name) => {
    if (isList(member) || isMap(member)) next = next.set(name, patchNestedRecords(member, patch))
  })
  return (patch(next as unknown as AnyRow) ?? next) as Value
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
  /** Applies the patch to all copies of a record except `changedRow`, which already has the change. */
  patchRecord(subject: RecordSelector, patch: RowPatcher, isUnconfirmed?: boolean, changedRow?: AnyRow) {
    const matches = toRowPredicate(subject)
    const patchOther: RowPatcher = (row) => (row !== changedRow && matches(row) ? patch(row) : undefined)
    for (const rows of registeredLists) rows.patchAll(patchOther, isUnconfirmed)
  },
  /**
   * Sets new field values in all copies of a record that the user has edited, also in nested ones. Fields that a copy
   * doesn't have aren't added. Pass a function if the values depend on the copy.
   */
  updateRecord(subject: RecordSelector, members: FieldValues | ((row: AnyRow) => FieldValues)) {
    const matches = toRowPredicate(subject)
    const setMembers: RowPatcher = (row) => {
      if (!matches(row)) return
      const changes = typeof members === 'function' ? members(row) : members
      const own = Object.entries(changes).filter(([name]) => row.getIn([name]) !== undefined)
      return own.reduce((changed, [name, value]) => changed.setIn([name], value), row)
    }
    const patch: RowPatcher = (row) => {
      const changed = patchNestedRecords(row, setMembers)
      return changed === row ? undefined : changed
    }
    for (const rows of registeredLists) rows.patchAll(patch)
  },
  removeRecord(subject: RecordSelector) {
    for (const rows of registeredLists) rows.removeAll(toRowPredicate(subject))
  },
  /** Returns whether any load had failed. */
  retryFailedLoads: () => [...registeredLists].filter((rows) => rows.retryIfFailed?.()).length > 0,
}
