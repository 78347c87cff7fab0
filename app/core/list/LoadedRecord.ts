import { ask } from '@/core/http/ask'
import { type Immutable, rec, toImmutable } from '@/core/util/immutable'
import { type AnyRow, everywhere, type Matches, type Patch, type Shown } from './everywhere'
import type { Owner, Rows } from './rows'

type Ask = typeof ask.onTap

/**
 * One record of the service, what `PageHelper` is for a list:
 *
 *     this.dish = new LoadedRecord(this, () => ask<Dish>('/dish/get', { contentId }))
 *
 * `toggleRow` and the like change it as they change a row. `load` gives nothing after a failure, of which the user has
 * read by then. Where a tap needs the fresh record, `load` uses the `ask` that it gets: `record.fetch(ask.onTap)`.
 */
export class LoadedRecord<Fields extends object> implements Rows<Immutable<Fields>>, Shown {
  /** The last load was refused or never answered. It ends when the next one starts. */
  hasFailed = false
  private record = rec({}) as unknown as Immutable<Fields>
  private loads = 0
  private latest = Promise.resolve(false)
  /** The load that was the latest one when the user changed the record. */
  private changedAt = 0
  private isUnconfirmed = false
  /** An answer came that didn't know yet what the user had changed. */
  private isOutdated = false

  constructor(
    private owner: Owner,
    private load: (get: Ask) => Promise<Fields | null | undefined>,
  ) {
    everywhere.add(this)
  }

  /** Resolves to whether it has come. One that a later load has overtaken waits for that. */
  fetch(get: Ask = ask): Promise<boolean> {
    this.latest = this.loadOnce(get)
    return this.latest
  }

  private async loadOnce(get: Ask): Promise<boolean> {
    const turn = ++this.loads
    this.isOutdated = false
    if (this.hasFailed) {
      this.hasFailed = false
      this.change()
    }
    const answer = await this.load(get)
    if (turn !== this.loads) return this.latest
    if (answer && this.changedAt === turn) return this.fetchAgain()
    this.hasFailed = !answer
    if (answer) this.record = toImmutable(answer) as Immutable<Fields>
    this.change()
    return Boolean(answer)
  }

  /** Has no members before the first answer. */
  get() {
    return this.record
  }
  /** What stands in its place until then: `<LoadingPage {...loading} />`. Who tries again reads why that fails, too. */
  get loading() {
    return { hasFailed: this.hasFailed, onRetry: () => this.fetch(ask.onTap) }
  }
  /** Takes what is known already, such as from a list. */
  set(record: Immutable<Fields>) {
    this.record = record
    this.change()
  }

  // The record as the only row of a list

  getItem() {
    return this.record
  }
  setItem(record: Immutable<Fields>, isUnconfirmed = false) {
    this.record = record
    this.changedAt = this.loads
    this.isUnconfirmed = isUnconfirmed
    if (this.isOutdated && !isUnconfirmed) this.fetch()
  }
  change() {
    this.owner.change()
  }
  patchAll(matches: Matches, patch: Patch, isUnconfirmed?: boolean) {
    if (!matches(this.record as AnyRow)) return
    this.setItem(patch(this.record as AnyRow) as Immutable<Fields>, isUnconfirmed)
    this.change()
  }
  /** Who deletes it leaves its page. */
  removeAll() {}

  /** What the user has changed meanwhile is newer than the answer: it is asked for anew once the service knows. */
  private async fetchAgain() {
    if (!this.isUnconfirmed) return this.fetch()
    this.isOutdated = true
    return true
  }
}
