import { type Map as ImmutableMap, isList, isMap, type List } from 'immutable'
import type { AnyRow, Matches } from './everywhere'

/** The record without the rows that match in any list that lies in it. A `count` beside such a list counts them out. */
export function withoutRows<Value>(value: Value, matches: Matches): Value {
  if (isList(value)) return dropRows(value, matches).map((row) => withoutRows(row, matches)) as Value
  if (!isMap(value)) return value
  const record = value as unknown as ImmutableMap<string, unknown>
  const next = record.map((member) => withoutRows(member, matches))
  const [former, rows] = [record.get('data'), next.get('data')]
  const missing = isList(former) && isList(rows) ? former.size - rows.size : 0
  return (missing ? next.update('count', (count) => Number(count) - missing) : next) as Value
}

function dropRows(rows: List<unknown>, matches: Matches) {
  const isMatch = (row: unknown) => isMap(row) && matches(row as unknown as AnyRow)
  return rows.some(isMatch) ? rows.filterNot(isMatch) : rows
}
