/** A row or a record, whatever its members are. */
export interface AnyRow {
  isEmpty(): boolean
  getIn(path: Iterable<unknown>, fallback?: unknown): unknown
  setIn(path: Iterable<unknown>, value: unknown): this
}

export type Matches = (row: AnyRow) => boolean
export type Patch = (row: AnyRow) => AnyRow

/** A list or a record that screens show. */
export interface Shown {
  /** Changes what matches and draws it. `isUnconfirmed`: the service hasn't answered yet. */
  patchAll(matches: Matches, patch: Patch, isUnconfirmed?: boolean): void
  removeAll(matches: Matches): void
}

/** Those of closed screens go by themselves. */
const shown = new Set<WeakRef<Shown>>()

function forEach(act: (rows: Shown) => void) {
  for (const reference of shown) {
    const rows = reference.deref()
    if (rows) act(rows)
    else shown.delete(reference)
  }
}

/** Names what stands in several places by one of its members: `{ contentId: 5 }`, or `{ clientId: 12 }` for an author. */
export type Subject = Record<string, unknown>

const isAbout = (subject: Subject): Matches => {
  const members = Object.entries(subject)
  // What is absent names nothing: else it would be every row without such a member.
  return (row) => members.every(([name, value]) => value != null && String(row.getIn([name])) === String(value))
}

/**
 * All open lists and records. What the user does to a dish or to an author in one of them shows in the others:
 *
 *     everywhere.remove({ contentId: dishId })
 */
export const everywhere = {
  add(rows: Shown) {
    shown.add(new WeakRef(rows))
  },
  patch(subject: Subject, patch: Patch, isUnconfirmed?: boolean) {
    forEach((rows) => rows.patchAll(isAbout(subject), patch, isUnconfirmed))
  },
  /** For what the user has deleted. */
  remove(subject: Subject) {
    forEach((rows) => rows.removeAll(isAbout(subject)))
  },
}
