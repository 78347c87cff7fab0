import { type Map as ImmutableMap, isList, isMap, type List } from 'immutable'
import type { AnyRow, RowPredicate } from './mountedLists'

/**
 * Removes the matching rows from all lists inside a record, and returns the new record. If a list is stored as `{ data,
 * count }`, also reduces its `count`.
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
