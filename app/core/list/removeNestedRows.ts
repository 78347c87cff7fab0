import { type Map as ImmutableMap, isList, isMap, type List } from 'immutable'
import type { AnyRow, RowPredicate } from './mountedLists'

/**
 * Returns the record without the matching rows in all lists within it. Where a list is stored as `{ data, count }`, its
 * `count` is reduced, too.
 */
export function removeNestedRows<Value>(value: Value, matches: RowPredicate): Value {
  if (isList(value)) return removeFromList(value, matches).map((row) => removeNestedRows(row, matches)) as Value
  if (!isMap(value)) return value
  const record = value as unknown as ImmutableMap<string, unknown>
  const next = record.map((member) => removeNestedRows(member, matches))
  const [former, rows] = [record.get('data'), next.get('data')]
  const missing = isList(former) && isList(rows) ? former.size - rows.size : 0
  return (missing ? next.update('count', (count) => Number(count) - missing) : next) as Value
}

function removeFromList(rows: List<unknown>, matches: RowPredicate) {
  const isMatch = (row: unknown) => isMap(row) && matches(row as unknown as AnyRow)
  return rows.some(isMatch) ? rows.filterNot(isMatch) : rows
}
