import { getIn, type List, setIn } from 'immutable'
import { type ApiResponse, isUnanswered } from '@/core/http/http'
import { rec } from '@/core/util/immutable'
import { isMarked } from '@/core/util/isMarked'
import { message } from '@/core/util/message'
import { type AnyRow, everywhere, type Shown, type Subject } from './everywhere'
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
  /** Loads what is there again. Gives whether it has come. */
  fetch?(): Promise<boolean>
}

/**
 * The same for an immutable list that a model holds itself, or that lies in a `LoadedRecord`, which `fetch` loads. As
 * long as the model holds these rows, too, they show what the user does to them on other screens.
 */
export function rowsOf<Row extends KeyedRow>(
  owner: Owner,
  get: () => List<Row>,
  set: (rows: List<Row>, isUnconfirmed?: boolean) => void,
  fetch?: () => Promise<boolean>,
): Rows<Row> {
  const isAt = (key: RowKey) => (row: Row) => String(row.get('key')) === String(key)
  const shown: Rows<Row> & Shown = {
    getItem: (key) => get().find(isAt(key)) ?? (rec({}) as unknown as Row),
    setItem(row, isUnconfirmed) {
      const isFormer = isAt(row.get('key'))
      const rows = get().map((held) => (isFormer(held) ? row : held))
      set(rows, isUnconfirmed)
    },
    change: () => owner.change(),
    fetch,
    patchAll(patch, isUnconfirmed) {
      let isChanged = false
      const rows = get().map((row) => {
        const patched = patch(row) as Row | undefined
        isChanged ||= patched !== undefined
        return patched ?? row
      })
      if (!isChanged) return
      set(rows, isUnconfirmed)
      owner.change()
    },
    /** Whoever holds the list takes out what is deleted. */
    removeAll() {},
  }
  everywhere.add(shown)
  return shown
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

interface Mark {
  isSet: boolean
  /** Of all users. */
  total: number
}

const opposite = ({ isSet, total }: Mark): Mark => ({ isSet: !isSet, total: total + (isSet ? -1 : 1) })

const underway = new Map<string, Pick<Toggling<AnyRow>, 'tappedAt' | 'turn'>>()
/** Changes that got no answer: the service may have them all the same. */
const inDoubt = new Set<string>()

/**
 * Likes, rewards or follows, or takes that back. The row shows it at once, then what the service answers;
 * when the service refuses, the row goes back to what it was. Who taps again meanwhile gets what they wanted last.
 * Resolves to whether the service accepted.
 */
export async function toggleRow<Row extends AnyRow>(rows: Rows<Row>, key: RowKey, toggle: Toggle) {
  const id = [key, ...toggle.mark].join()
  const running = underway.get(id)
  if (running) {
    // The second half of a double tap takes nothing back, however fast the service is.
    if (Date.now() >= running.tappedAt + DOUBLE_TAP) running.turn(rows)
    return false
  }
  const toggling = new Toggling(rows, key, toggle)
  underway.set(id, toggling)
  let isAccepted: boolean | undefined = false
  try {
    isAccepted = inDoubt.has(id) ? await toggling.settle() : await toggling.send()
    if (isAccepted === undefined) inDoubt.add(id)
    else inDoubt.delete(id)
  } finally {
    const pause = isAccepted ? toggling.tappedAt + DOUBLE_TAP - Date.now() : 0
    if (pause > 0) setTimeout(() => underway.delete(id), pause)
    else underway.delete(id)
  }
  return isAccepted === true
}

/** A mark on its way from what it was to what the user wants. */
class Toggling<Row extends AnyRow> {
  tappedAt = Date.now()
  /** As the service has it. */
  private held: Mark
  private wanted: Mark
  /** After a lost answer: the rows are being loaded, which tells what the service has. */
  private isAsking = false

  constructor(
    private rows: Rows<Row>,
    private key: RowKey,
    private toggle: Toggle,
  ) {
    this.held = this.read()
    this.wanted = opposite(this.held)
  }

  /** The user wants the opposite of what these rows show. */
  turn(rows: Rows<AnyRow>) {
    if (this.toggle.waitsForAnswer && !this.isAsking) return
    this.tappedAt = Date.now()
    this.wanted = this.read(rows).isSet === this.held.isSet ? opposite(this.held) : this.held
    // A load leaves what is changed meanwhile: until it has come, the rows stay as they are.
    if (!this.isAsking) this.show(this.wanted, true)
  }

  /** Gives whether the service has accepted it, and nothing when nobody knows. */
  async send(): Promise<boolean | undefined> {
    const { wanted, held } = this
    const { answerMark = this.toggle.mark, count, waitsForAnswer } = this.toggle
    if (!waitsForAnswer) this.show(wanted, true)
    const answer = await this.toggle.send(held.isSet)
    if (answer.code === 0) {
      const data = answer.data ?? {}
      const isSet = isMarked(getIn(data, answerMark, wanted.isSet))
      const { total } = isSet === held.isSet ? held : wanted
      this.held = { isSet, total: count ? Number(getIn(data, count, null) ?? total) : total }
    } else {
      this.show(held)
      message(answer.msg)
      if (!isUnanswered(answer)) return false
      const lastWanted = this.wanted
      if (!(await this.ask())) {
        // Who has tapped again since reads that it was in vain, too.
        if (this.wanted !== lastWanted) message(answer.msg)
        return
      }
    }
    if (this.wanted !== wanted && this.wanted.isSet !== this.held.isSet) {
      this.wanted = opposite(this.held)
      return this.send()
    }
    this.show(this.held)
    return answer.code === 0
  }

  /** For a mark whose last change got no answer: sends only what the service doesn't have already. */
  async settle() {
    if (!(await this.ask()) && this.rows.fetch) return
    if (this.held.isSet === this.wanted.isSet) return true
    const isAccepted = await this.send()
    // Where the rows can't be loaded again, the service may have had the change, and has taken it back now.
    const isTakenBack = isAccepted && !this.rows.fetch && this.held.isSet !== this.wanted.isSet
    return isTakenBack ? this.send() : isAccepted
  }

  /** Shows what the service has. Gives whether that could be told. */
  private async ask() {
    this.isAsking = true
    const isLoaded = await this.rows.fetch?.()
    this.isAsking = false
    // A row that has left the list tells nothing.
    if (!isLoaded || this.rows.getItem(this.key).isEmpty()) return false
    this.held = this.read()
    this.show(this.held)
    return true
  }

  private read(rows: Rows<AnyRow> = this.rows): Mark {
    const row = rows.getItem(this.key)
    const { mark, count } = this.toggle
    return { isSet: isMarked(getIn(row, mark, 0)), total: count ? Number(getIn(row, count, 0)) || 0 : 0 }
  }

  /** Shows it on the row, and wherever else its subject is. */
  private show({ isSet, total }: Mark, isUnconfirmed?: boolean) {
    const { mark, count, subject, marks = [mark] } = this.toggle
    const value = Number(isSet)
    /** Other rows about the subject may lack some of its members. */
    const copy = <Held extends AnyRow>(held: Held) =>
      [...marks.map((path) => ({ path, value })), ...(count ? [{ path: count, value: total }] : [])]
        .filter(({ path }) => held.getIn(path) !== undefined)
        .reduce((marked, member) => marked.setIn(member.path, member.value), held)
    const setMark = (row: Row) => {
      const marked = setIn(copy(row), mark, value)
      return count ? setIn(marked, count, total) : marked
    }
    patchRow(this.rows, this.key, setMark, isUnconfirmed)
    if (subject) everywhere.patch(subject, copy, isUnconfirmed, this.rows.getItem(this.key))
  }
}
