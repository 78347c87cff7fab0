import type { List } from 'immutable'

/** The rows with the one at `index` a place further up (-1) or down (1). At the end of the list it stays. */
export function moveRow<Row>(rows: List<Row>, index: number, by: -1 | 1) {
  const row = rows.get(index)
  const next = Math.max(0, index + by)
  return row === undefined ? rows : rows.delete(index).insert(next, row)
}
