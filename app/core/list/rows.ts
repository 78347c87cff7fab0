import { getIn, type List, setIn } from 'immutable'
import { message } from '@/core/dialog/message'
import type { ApiResponse } from '@/core/http/http'
import { delay } from '@/core/util/delay'
import { rec } from '@/core/util/immutable'
import { type AnyRow, everywhere, type Subject } from './everywhere'
import type { RowKey } from './PageHelper'

/** Who shows a list or a record, usually a model. */
export interface Owner {
  /** Draws it anew. */
  change(): void
}

interface KeyedRow extends AnyRow {
  get(member: 'key'): RowKey
}

/** Rows that are reached by their key, wherever they stand by then: a `PageHelper`, or a `LoadedRecord` with its one. */
export interface Rows<Row> extends Owner {
  /** An empty record when there is no such row. */
  getItem(key: RowKey): Row
  /** `isUnconfirmed`: the service hasn't answered yet. */
  setItem(row: Row, isUnconfirmed?: boolean): void
}

/** The same for an immutable list that a model holds itself, or that lies in a `LoadedRecord`. */
export function rowsOf<Row extends KeyedRow>(
  owner: Owner,
  get: () => List<Row>,
  set: (rows: List<Row>, isUnconfirmed?: boolean) => void,
): Rows<Row> {
  const isAt = (key: RowKey) => (row: Row) => String(row.get('key')) === String(key)
  return {
    getItem: (key) => get().find(isAt(key)) ?? (rec({}) as unknown as Row),
    setItem(row, isUnconfirmed) {
      const isFormer = isAt(row.get('key'))
      const rows = get().map((held) => (isFormer(held) ? row : held))
      set(rows, isUnconfirmed)
    },
    change: () => owner.change(),
  }
}

/** Changes the row with the key. One that has left the list in the meantime stays away. */
export function patchRow<Row extends AnyRow>(
  rows: Rows<Row>,
  key: RowKey,
  patch: (row: Row) => Row,
  isUnconfirmed?: boolean,
) {
  const row = rows.getItem(key)
  if (!row.isEmpty()) rows.setItem(patch(row), isUnconfirmed)
  rows.change()
}

interface Toggle {
  /** Where the row and the answer have the user's mark, 1 or 0, such as `['visitClient', 'likeNum']`. */
  mark: string[]
  /** Where the answer has it, if not there. */
  answerMark?: string[]
  /** Where both have the number of all users' marks. Without one in the answer it follows the mark. */
  count?: string[]
  /** What is marked: it has the same mark in all open lists and on its own page. */
  subject?: Subject
  /** Where such rows may have the mark, if not only there. */
  marks?: string[][]
  /** Shows nothing before the service has answered. */
  waitsForAnswer?: boolean
  /** Gets whether the mark is set now, so is to be taken back. */
  send(isMarked: boolean): Promise<ApiResponse<unknown>>
}

/** Two taps within this time are a double tap. */
const DOUBLE_TAP = 300

const underway = new Set<string>()

/**
 * Likes, rewards or follows, or takes that back. The row shows it at once, then what the service answers;
 * when the service refuses, the row goes back to what it was. Resolves to whether the service accepted.
 */
export async function toggleRow<Row extends AnyRow>(rows: Rows<Row>, key: RowKey, toggle: Toggle) {
  const { mark, answerMark = mark, count, subject, marks = [mark], waitsForAnswer, send } = toggle
  const id = [key, ...mark].join()
  if (underway.has(id)) return false
  underway.add(id)
  const tapped = delay(DOUBLE_TAP)

  const row = rows.getItem(key)
  const former = { mark: Number(getIn(row, mark, 0)) ? 1 : 0, total: count ? Number(getIn(row, count, 0)) || 0 : 0 }
  const next = { mark: 1 - former.mark, total: former.total + (former.mark ? -1 : 1) }
  const show = (state: { mark: unknown; total: unknown }, isUnconfirmed?: boolean) => {
    const setMark = <Held extends AnyRow>(held: Held) => {
      const marked = setIn(held, mark, state.mark)
      return count ? setIn(marked, count, state.total) : marked
    }
    if (subject) {
      const copy = (held: AnyRow) =>
        [...marks.map((path) => ({ path, value: state.mark })), ...(count ? [{ path: count, value: state.total }] : [])]
          .filter(({ path }) => held.getIn(path) !== undefined)
          .reduce((marked, { path, value }) => marked.setIn(path, value), held)
      everywhere.patch(subject, copy, isUnconfirmed)
    }
    patchRow(rows, key, setMark, isUnconfirmed)
  }

  if (!waitsForAnswer) show(next, true)
  const { code, msg, data } = await send(former.mark === 1).finally(() => underway.delete(id))
  if (code === 0) {
    // The second half of a double tap takes nothing back, however fast the service is.
    underway.add(id)
    tapped.then(() => underway.delete(id))
    const answer = data ?? {}
    const isMarked = getIn(answer, answerMark, null) ?? next.mark
    const { total } = Number(isMarked) === former.mark ? former : next
    show({ mark: isMarked, total: count && (getIn(answer, count, null) ?? total) })
    return true
  }
  if (!waitsForAnswer) show(former)
  message(msg)
  return false
}
