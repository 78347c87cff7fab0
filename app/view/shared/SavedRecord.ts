import { LoadedRecord } from '@/core/list/LoadedRecord'
import type { Owner } from '@/core/list/rows'
import { TaskQueue } from '@/core/list/TaskQueue'
import type { Immutable, Rec } from '@/core/util/immutable'

/** The compiler can't tell which members the record of a type parameter has. */
const merge = <Fields extends object>(record: Immutable<Fields>, change: Partial<Fields>) =>
  (record as Rec<Fields>).merge(change) as Immutable<Fields>

/**
 * A record that the user changes member by member, while the service takes it whole, such as settings:
 *
 *     this.switches = new SavedRecord(this, () => ask<Switches>('/push/get'), (switches) => tell('/push/set', switches))
 *
 * A change shows at once. Loads and saves go one after the other, so that no late answer brings an old value back.
 */
export class SavedRecord<Fields extends object> {
  /** As the service has it. */
  private saved: LoadedRecord<Fields>
  private changes: readonly Partial<Fields>[] = []
  private requests = new TaskQueue()

  constructor(
    private owner: Owner,
    load: () => Promise<Fields | undefined>,
    /** Gives whether the service has taken it. */
    private send: (record: Fields) => Promise<boolean>,
  ) {
    this.saved = new LoadedRecord(owner, load)
  }

  /** Has no members before the first answer. */
  get(): Immutable<Fields> {
    return this.changes.reduce(merge<Fields>, this.saved.get())
  }
  get loading() {
    const { hasFailed, onRetry } = this.saved.loading
    return { hasFailed, onRetry: () => this.requests.run(onRetry) }
  }
  fetch() {
    return this.requests.run(() => this.saved.fetch())
  }

  /** Gives whether the service has taken the change. One that it refuses goes back alone. */
  save(change: Partial<Fields>) {
    this.changes = [...this.changes, change]
    this.owner.change()
    return this.requests.run(async () => {
      const next = merge(this.saved.get(), change)
      const isSaved = await this.send((next as Rec<Fields>).toJS() as Fields)
      this.changes = this.changes.filter((other) => other !== change)
      if (isSaved) this.saved.set(next)
      else this.owner.change()
      return isSaved
    })
  }
}
