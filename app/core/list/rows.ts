import { getIn, type List, setIn } from 'immutable'
import { message } from '@/core/dialog/message'
import type { ApiResponse } from '@/core/http/http'
import { delay } from '@/core/util/delay'
import { rec } from '@/core/util/immutable'
import type { RowKey } from './PageHelper'

export interface AnyRow {
  isEmpty(): boolean
}

interface KeyedRow extends AnyRow {
  get(member: 'key'): RowKey
}

/** Rows that are reached by their key, wherever they stand by then. Every `PageHelper` is one. */
export interface Rows<Row> {
  /** An empty record when there is no such row. */
  getItem(key: RowKey): Row
  setItem(row: Row): void
}

/** The same for an immutable list that a model holds itself. */
export function rowsOf<Row extends KeyedRow>(get: () => List<Row>, set: (rows: List<Row>) => void): Rows<Row> {
  const isAt = (key: RowKey) => (row: Row) => String(row.get('key')) === String(key)
  return {
    getItem: (key) => get().find(isAt(key)) ?? (rec({}) as unknown as Row),
    setItem(row) {
      const isFormer = isAt(row.get('key'))
      set(get().map((held) => (isFormer(held) ? row : held)))
    },
  }
}

/** The one record that a model holds in this member: `toggleRow` and the like change it as they change a row. */
export function recordIn<Holder, Name extends keyof Holder>(holder: Holder, name: Name) {
  type Held = NonNullable<Holder[Name]>
  const rows: Rows<Held> = {
    getItem: () => holder[name] ?? (rec({}) as unknown as Held),
    setItem(record) {
      holder[name] = record
    },
  }
  return rows
}

/** Changes the row with the key. One that has left the list in the meantime stays away. */
export function patchRow<Row extends AnyRow>(rows: Rows<Row>, key: RowKey, patch: (row: Row) => Row) {
  const row = rows.getItem(key)
  if (!row.isEmpty()) rows.setItem(patch(row))
}

interface Toggle {
  /** Where the row and the answer have the user's mark, 1 or 0, such as `['visitClient', 'likeNum']`. */
  mark: string[]
  /** Where the answer has it, if not there. */
  answerMark?: string[]
  /** Where both have the number of all users' marks. Without one in the answer it follows the mark. */
  count?: string[]
  /** Shows nothing before the service has answered. */
  waitsForAnswer?: boolean
  /** Gets whether the mark is set now, so is to be taken back. */
  send(isMarked: boolean): Promise<ApiResponse<unknown>>
  /** Draws the rows again. */
  change(): void
}

/** Two taps within this time are a double tap. */
const DOUBLE_TAP = 300

const underway = new Set<string>()

/**
 * Likes, rewards or follows, or takes that back. The row shows it at once, then what the service answers;
 * when the service refuses, the row goes back to what it was. Resolves to whether the service accepted.
 */
export async function toggleRow<Row extends AnyRow>(rows: Rows<Row>, key: RowKey, toggle: Toggle) {
  const { mark, answerMark = mark, count, waitsForAnswer, send, change } = toggle
  const id = [key, ...mark].join()
  if (underway.has(id)) return false
  underway.add(id)
  const tapped = delay(DOUBLE_TAP)

  const row = rows.getItem(key)
  const former = { mark: Number(getIn(row, mark, 0)) ? 1 : 0, total: count ? Number(getIn(row, count, 0)) || 0 : 0 }
  const next = { mark: 1 - former.mark, total: former.total + (former.mark ? -1 : 1) }
  const show = (state: { mark: unknown; total: unknown }) => {
    patchRow(rows, key, (held) => {
      const marked = setIn(held, mark, state.mark)
      return count ? setIn(marked, count, state.total) : marked
    })
    change()
  }

  if (!waitsForAnswer) show(next)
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
