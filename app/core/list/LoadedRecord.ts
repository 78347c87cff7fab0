import { ask } from '@/core/http/ask'
import { type Immutable, rec, toImmutable } from '@/core/util/immutable'
import { type AnyRow, everywhere, type Matches, type Patch, type Shown } from './everywhere'
import type { Owner, Rows } from './rows'
import { withoutRows } from './withoutRows'

export type Ask = typeof ask.onTap
/** Gives nothing after a failure, of which the user has read by then. */
type Load<Fields> = (get: Ask) => Promise<Fields | null | undefined>

/** Nobody has read what stands on the screen for less than this when they tap. */
const READING_TIME = 1000

/**
 * One record of the service, what `PageHelper` is for a list:
 *
 *     this.medal = new LoadedRecord<Medal>(this, '/medal/get', { medalId })
 *     this.answer = new LoadedRecord(this, '/question/getAnswer', { contentId }, toAnswer)
 *
 * What `toRecord` makes of the answer counts; without a record it has failed. A record that is made of several answers
 * has a function in place of the path, which asks with the `get` that it is given: that tells what the user shall read.
 *
 * `toggleRow` and the like change the record as they change a row.
 */
export class LoadedRecord<Fields extends object, Answer = Fields> implements Rows<Immutable<Fields>>, Shown {
  /** The last load was refused or never answered. It ends when the next one starts. */
  hasFailed = false
  private record = rec({}) as unknown as Immutable<Fields>
  private replacedAt = 0
  private read = this.record
  private load: Load<Fields>
  private loads = 0
  private latest = Promise.resolve(false)
  /** The load that was the latest one when the user changed the record. */
  private changedAt = 0
  private isUnconfirmed = false
  /** An answer came that didn't know yet what the user had changed. */
  private isOutdated = false
  /** The user has deleted it. */
  private isGone = false

  constructor(
    private owner: Owner,
    source: string | Load<Fields>,
    params?: object,
    toRecord = (answer: Answer) => answer as unknown as Fields | null | undefined,
  ) {
    this.load =
      typeof source === 'string'
        ? async (get) => {
            const answer = await get<Answer | null>(source, params)
            return answer && toRecord(answer)
          }
        : source
    everywhere.add(this)
  }

  /**
   * Resolves to whether it has come. One that a later load has overtaken waits for that. After a failure the user is
   * told when this one fails, too.
   */
  fetch(get: Ask = this.hasFailed ? ask.onTap : ask): Promise<boolean> {
    this.latest = this.loadOnce(get)
    return this.latest
  }

  /** For a tap that needs the fresh record: the user is told when it doesn't come. */
  fetchOnTap() {
    return this.fetch(ask.onTap)
  }

  private async loadOnce(get: Ask): Promise<boolean> {
    const turn = ++this.loads
    this.isOutdated = false
    if (this.hasFailed || this.isGone) {
      if (this.isGone) this.replace(rec({}) as unknown as Immutable<Fields>)
      this.isGone = false
      this.hasFailed = false
      this.change()
    }
    const answer = await this.load(get)
    if (turn !== this.loads) return this.latest
    if (answer && this.changedAt === turn) return this.fetchAgain()
    this.hasFailed = !answer
    if (answer) this.replace(toImmutable(answer) as Immutable<Fields>)
    this.change()
    return Boolean(answer)
  }

  /** Has no members before the first answer. */
  get() {
    return this.record
  }
  /** What stands in its place until then: `<LoadingPage {...loading} />`. */
  get loading() {
    return { hasFailed: this.hasFailed, onRetry: this.retry }
  }
  private retry = () => this.fetch()
  loadFailed() {
    if (this.hasFailed) this.fetch(ask)
  }
  /** Takes what is known already, such as from a list. */
  set(record: Immutable<Fields>) {
    this.replace(record)
    this.change()
  }
  private replace(record: Immutable<Fields>) {
    this.read = this.getRead()
    this.record = record
    this.replacedAt = Date.now()
  }
  /** What the user knows, such as a price: who taps as soon as an answer has come means what stood there before. */
  getRead() {
    const isTooNew = Date.now() - this.replacedAt < READING_TIME
    return isTooNew && !this.read.isEmpty() ? this.read : this.record
  }

  // The record as the only row of a list

  getItem() {
    return this.record
  }
  setItem(record: Immutable<Fields>, isUnconfirmed = false) {
    this.replace(record)
    this.changedAt = this.loads
    this.isUnconfirmed = isUnconfirmed
    if (this.isOutdated && !isUnconfirmed) this.fetch()
  }
  change() {
    this.owner.change()
  }
  patchAll(patch: Patch, isUnconfirmed?: boolean) {
    const patched = patch(this.record as AnyRow)
    if (!patched) return
    this.setItem(patched as Immutable<Fields>, isUnconfirmed)
    this.change()
  }
  /**
   * What it lists goes at once. Its own page slides out as it was, since who deletes it leaves that; from the next load
   * on, which is when somebody comes back to another page of it, it is gone there, too.
   */
  removeAll(matches: Matches) {
    this.isGone ||= matches(this.record as AnyRow)
    const record = this.isGone ? this.record : withoutRows(this.record, matches)
    if (record === this.record) return
    this.setItem(record)
    this.change()
  }

  /** What the user has changed meanwhile is newer than the answer: it is asked for anew once the service knows. */
  private async fetchAgain() {
    if (!this.isUnconfirmed) return this.fetch()
    this.isOutdated = true
    return true
  }
}
