import type { List } from 'immutable'

/**
 * Returns the rows with the one at `index` moved up (-1) or down (1) by one. The first row can't move up, the last one
 * can't move down.
 */
export function moveRow<Row>(rows: List<Row>, index: number, by: -1 | 1) {
  const row = rows.get(index)
  const next = Math.max(0, index + by)
  return row === undefined ? rows : rows.delete(index).insert(next, row)
}
