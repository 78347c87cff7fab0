import { isList, isMap } from 'immutable'
import { WeakList } from '@/core/util/WeakList'

/** A row or a record, whatever its members are. */
export interface AnyRow {
  isEmpty(): boolean
  getIn(path: Iterable<unknown>, fallback?: unknown): unknown
  setIn(path: Iterable<unknown>, value: unknown): this
}

export type Matches = (row: AnyRow) => boolean
/** Gives nothing for a row that it doesn't concern. */
export type Patch = (row: AnyRow) => AnyRow | undefined

/** A list or a record that screens show. */
export interface Shown {
  /** Changes what the patch concerns and draws it. `isUnconfirmed`: the service hasn't answered yet. */
  patchAll(patch: Patch, isUnconfirmed?: boolean): void
  removeAll(matches: Matches): void
  /** Loads it again if that has failed. The user hasn't asked for it. */
  loadFailed?(): void
}

const shown = new WeakList<Shown>()

/** Names what stands in several places by one of its members: `{ contentId: 5 }`, or `{ clientId: 12 }` for an author. */
export type Subject = Record<string, unknown>
type Members = Record<string, unknown>

const isAbout = (subject: Subject): Matches => {
  const members = Object.entries(subject)
  // Without an id it would match every row that lacks this member.
  return (row) => members.every(([name, value]) => value != null && String(row.getIn([name])) === String(value))
}

/** The value with the patch on whatever matches in it, such as the recipe in the row of a dish. */
function patchWithin<Value>(value: Value, patch: Patch): Value {
  if (isList(value)) return value.map((row) => patchWithin(row, patch)) as Value
  if (!isMap(value)) return value
  const next = value.map((member) => patchWithin(member, patch)) as unknown as AnyRow
  return (patch(next) ?? next) as Value
}

/**
 * All open lists and records. What the user does to a dish or to an author in one of them shows in the others:
 *
 *     everywhere.remove({ contentId: dishId })
 *     everywhere.update({ contentId: recipeId }, { title, coverTitle: title })
 */
export const everywhere = {
  add(rows: Shown) {
    shown.add(rows)
  },
  /** `done` is a row that shows it already. */
  patch(subject: Subject, patch: Patch, isUnconfirmed?: boolean, done?: AnyRow) {
    const matches = isAbout(subject)
    const patchOther: Patch = (row) => (row !== done && matches(row) ? patch(row) : undefined)
    for (const rows of shown) rows.patchAll(patchOther, isUnconfirmed)
  },
  /**
   * For what the user has changed. Each row has members of its own: it gets the new values of those. A function gives
   * them where they depend on the row.
   */
  update(subject: Subject, members: Members | ((row: AnyRow) => Members)) {
    const matches = isAbout(subject)
    const setMembers: Patch = (row) => {
      if (!matches(row)) return
      const changes = typeof members === 'function' ? members(row) : members
      const own = Object.entries(changes).filter(([name]) => row.getIn([name]) !== undefined)
      return own.reduce((changed, [name, value]) => changed.setIn([name], value), row)
    }
    const patch: Patch = (row) => {
      const changed = patchWithin(row, setMembers)
      return changed === row ? undefined : changed
    }
    for (const rows of shown) rows.patchAll(patch)
  },
  /** For what the user has deleted. */
  remove(subject: Subject) {
    for (const rows of shown) rows.removeAll(isAbout(subject))
  },
  /** For the network's return. */
  loadFailed() {
    for (const rows of shown) rows.loadFailed?.()
  },
}
