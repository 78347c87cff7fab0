import type { LoadedRecord } from '@/core/list/LoadedRecord'
import type { Immutable, Rec } from '@/core/util/immutable'
import { TaskQueue } from '@/core/util/TaskQueue'

/** The compiler can't tell which members the record of a type parameter has. */
const merge = <Fields extends object>(record: Immutable<Fields>, change: Partial<Fields>) =>
  (record as Rec<Fields>).merge(change) as Immutable<Fields>

/**
 * A record that the user changes member by member, while the service takes it whole, such as settings:
 *
 *     const switches = new LoadedRecord<Switches>(this, '/push/get')
 *     this.switches = new SavedRecord(switches, (changed) => tell('/push/set', changed))
 *
 * A change shows at once. Loads and saves go one after the other, so that no late answer brings an old value back.
 */
export class SavedRecord<Fields extends object> {
  private changes: readonly Partial<Fields>[] = []
  private requests = new TaskQueue()

  constructor(
    /** As the service has it. */
    private saved: LoadedRecord<Fields>,
    /** Gives whether the service has taken it. */
    private send: (record: Fields) => Promise<boolean>,
  ) {}

  /** Has no members before the first answer. */
  get(): Immutable<Fields> {
    return this.changes.reduce(merge<Fields>, this.saved.get())
  }
  get loading() {
    return { ...this.saved.loading, onRetry: () => this.fetch() }
  }
  fetch() {
    return this.requests.run(() => this.saved.fetch())
  }

  /** Gives whether the service has taken the change. One that it refuses goes back alone. */
  save(change: Partial<Fields>) {
    this.changes = [...this.changes, change]
    this.saved.change()
    return this.requests.run(async () => {
      const isKnown = !this.saved.hasFailed || (await this.saved.fetchOnTap())
      const next = merge(this.saved.get(), change)
      const isSaved = isKnown && (await this.send((next as Rec<Fields>).toJS() as Fields))
      if (isSaved) this.saved.setItem(next)
      // Only the answer may have been lost: the next save would undo the change with the record as it was.
      else if (isKnown) await this.saved.fetch()
      this.changes = this.changes.filter((other) => other !== change)
      this.saved.change()
      return isSaved
    })
  }
}
