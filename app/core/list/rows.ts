import { getIn, List } from 'immutable'
import { type ApiResponse, isResponseMissing } from '@/core/http/http'
import { createRecord } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { type AnyRow, mountedLists, type RecordSelector } from './mountedLists'
import type { RowKey } from './PageHelper'

/** The model or component that shows a list or a record. */
export interface ListOwner {
  /** Re-renders the screen. Called when the list or record has changed. */
  change(): void
}

interface KeyedRow extends AnyRow {
  get(member: 'key'): RowKey
}

/**
 * A list whose rows are read and replaced by key, because their positions may change while a request is pending.
 * `PageHelper` implements this, and so does `LoadedRecord`, which acts as a list with a single row.
 */
export interface RowStore<Row> extends ListOwner {
  /** Returns an empty record if there is no row with the key. */
  getItem(key: RowKey): Row
  /** Replaces the row that has the same key. */
  setItem(row: Row): void
  fetch?(): Promise<boolean>
}

/**
 * Returns the rows of a list within a record, so that `toggleRow` can change them:
 * `getNestedRows(recipe, ['dish', 'data'])`.
 */
export function getNestedRows<Row extends KeyedRow>(record: RowStore<AnyRow>, path: string[]): RowStore<Row> {
  const getRows = () => record.getItem('').getIn(path, List()) as List<Row>
  const hasKey = (key: RowKey) => (row: Row) => String(row.get('key')) === String(key)
  return {
    getItem: (key) => getRows().find(hasKey(key)) ?? (createRecord({}) as unknown as Row),
    setItem(row) {
      const isFormer = hasKey(row.get('key'))
      const rows = getRows().map((held) => (isFormer(held) ? row : held))
      record.setItem(record.getItem('').setIn(path, rows))
    },
    change: () => record.change(),
  }
}

/** A row that has been removed from the list in the meantime isn't added again. */
export function patchRow<Row extends AnyRow>(rows: RowStore<Row>, key: RowKey, patch: (row: Row) => Row) {
  const row = rows.getItem(key)
  if (!row.isEmpty()) rows.setItem(patch(row))
  rows.change()
}

/**
 * Describes a like, reward or follow: which fields of a row change, and how to send the request. Each field is given by
 * its path, such as `['visitClient', 'likeNum']`.
 */
interface ToggleOptions {
  /** Path of the field that is 1 if the user has liked (rewarded, followed) the row, and 0 if not. */
  statePath: string[]
  /** Other paths at which the response, or the rows of other lists, have the same field. */
  otherStatePaths?: string[][]
  /**
   * Path of the total number of likes by all users, in the row and in the response. If the response doesn't have it,
   * the number in the row changes by one.
   */
  countPath?: string[]
  /**
   * Identifies the liked content or the followed user, e.g. `{ contentId: 5 }`. The change then also shows in all other
   * lists and on the content's own page.
   */
  subject?: RecordSelector
  /** Whether the row changes only after the response, not immediately. */
  waitsForResponse?: boolean
  /** Sends the like, or undoes it if `isMarked` is true, which means that the user has already liked the row. */
  send(isMarked: boolean): Promise<ApiResponse<unknown>>
}

/** Time after a successful toggle, in ms, during which another tap counts as the second one of a double tap. */
const DOUBLE_TAP_MS = 300

/** Ids of the toggles that ignore taps at the moment. They consist of the row's key and `statePath`. */
const busyToggleIds = new Set<string>()

/**
 * Toggles a like, reward or follow. The row shows the change immediately, and reverts it if the server rejects it.
 * Further taps are ignored until the server has responded. Resolves to true if the server has accepted the change.
 */
export async function toggleRow<Row extends AnyRow>(rows: RowStore<Row>, key: RowKey, toggle: ToggleOptions) {
  const { statePath, otherStatePaths = [], countPath, subject, waitsForResponse, send } = toggle
  const id = [key, ...statePath].join()
  if (busyToggleIds.has(id)) return false
  busyToggleIds.add(id)

  const statePaths = [statePath, ...otherStatePaths]
  const former = rows.getItem(key)
  const wasSet = Boolean(former.getIn(statePath))
  const formerTotal = countPath ? Number(former.getIn(countPath)) || 0 : 0
  const getTotal = (isSet: boolean) => formerTotal + Number(isSet) - Number(wasSet)

  /** Shows the state in the row, and in all other lists that contain the same content or user. */
  const show = (isSet: boolean, total = getTotal(isSet)) => {
    patchRow(rows, key, (row) => {
      const next = row.setIn(statePath, Number(isSet))
      return countPath ? next.setIn(countPath, total) : next
    })
    if (!subject) return
    const fields = statePaths.map((path) => ({ path, value: Number(isSet) }))
    if (countPath) fields.push({ path: countPath, value: total })
    mountedLists.patchRecord(subject, (row) =>
      // Don't add fields: rows of other lists may lack some of them.
      fields.reduce((next, { path, value }) => (next.getIn(path) === undefined ? next : next.setIn(path, value)), row),
    )
  }

  if (!waitsForResponse) show(!wasSet)
  const response = await send(wasSet)
  if (response.code === 0) {
    setTimeout(() => busyToggleIds.delete(id), DOUBLE_TAP_MS)
    const find = (path: string[]) => getIn(response.data ?? {}, path, undefined)
    const isSet = Boolean(statePaths.map(find).find((value) => value !== undefined) ?? !wasSet)
    const total = countPath && find(countPath)
    show(isSet, total === undefined ? undefined : Number(total))
    return true
  }
  busyToggleIds.delete(id)
  show(wasSet)
  message(response.msg)
  // The server may have saved the change anyway: show its current state.
  if (isResponseMissing(response)) rows.fetch?.()
  return false
}
