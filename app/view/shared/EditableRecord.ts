import type { LoadedRecord } from '@/core/list/LoadedRecord'
import type { Immutable, ImmutableRecord } from '@/core/util/immutable'
import { TaskQueue } from '@/core/util/TaskQueue'

/** The casts are needed because TypeScript can't tell which fields a record of a generic type has. */
const merge = <Fields extends object>(record: Immutable<Fields>, change: Partial<Fields>) =>
  (record as ImmutableRecord<Fields>).merge(change) as Immutable<Fields>

/**
 * A record that the user changes field by field, while the server only accepts the whole record, e.g. settings:
 *
 *     const switches = new LoadedRecord<Switches>(this, '/push/get')
 *     this.switches = new EditableRecord(switches, (changed) => sendToServer('/push/set', changed))
 *
 * Changes are shown immediately. Loads and saves run one after another, so that a late response can't bring back an old
 * value.
 */
export class EditableRecord<Fields extends object> {
  private pendingChanges: readonly Partial<Fields>[] = []
  private requestQueue = new TaskQueue()

  constructor(
    /** The record as the server last sent or confirmed it, without pending changes. */
    private saved: LoadedRecord<Fields>,
    /** Sends the whole record. Resolves to true if the server has saved it. */
    private send: (record: Fields) => Promise<boolean>,
  ) {}

  /** Returns the record with all pending changes applied. It's empty until the first response. */
  get(): Immutable<Fields> {
    return this.pendingChanges.reduce(merge<Fields>, this.saved.get())
  }
  get loading() {
    return { ...this.saved.loading, onRetry: () => this.fetch() }
  }
  fetch() {
    return this.requestQueue.run(() => this.saved.fetch())
  }

  /**
   * Resolves to true if the server has saved the change. A change that the server rejects is reverted; other pending
   * changes stay.
   */
  save(change: Partial<Fields>) {
    this.pendingChanges = [...this.pendingChanges, change]
    this.saved.change()
    return this.requestQueue.run(async () => {
      const isKnown = !this.saved.hasFailed || (await this.saved.fetchOnTap())
      const next = merge(this.saved.get(), change)
      const isSaved = isKnown && (await this.send((next as ImmutableRecord<Fields>).toJS() as Fields))
      if (isSaved) this.saved.setItem(next)
      // If only the response was lost, the server has saved the change. Load it: otherwise the next save, which sends
      // all fields, would undo it.
      else if (isKnown) await this.saved.fetch()
      this.pendingChanges = this.pendingChanges.filter((other) => other !== change)
      this.saved.change()
      return isSaved
    })
  }
}
