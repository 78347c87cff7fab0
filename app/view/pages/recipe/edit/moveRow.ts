import type { List } from 'immutable'
import type { RowKey } from '@/core/list/PageHelper'

/** Moves the row with this key up (-1) or down (1) by one. */
export function moveRow<Row extends { get(name: 'key'): RowKey }>(rows: List<Row>, key: RowKey, by: -1 | 1) {
  const index = rows.findIndex((row) => row.get('key') === key)
  const row = rows.get(index)
  const next = index + by
  return row === undefined || next < 0 || next >= rows.size ? rows : rows.delete(index).insert(next, row)
}
