import { List } from 'immutable'
import { createRecord, type Immutable } from '@/core/util/immutable'
import { TaskQueue } from '@/core/util/TaskQueue'
import type { PageState } from './PageHelper'

export interface PageRequest {
  /** Index of the first row to load, counted in rows, not in pages. */
  pageIndex: number
  pageSize: number
  /** True for a reload of all rows loaded so far, false for the next page. */
  all: boolean
}

interface MultiPageHelperOptions<Row> {
  /** Loads the requested rows, and resolves to the new state of the whole list. */
  fetch(request: PageRequest, state: PageState<Row>): Promise<PageState<Row>>
  pageSize?: number
  /**
   * Returns how many rows of the server's list have been loaded. Needed only if the state has a different number of
   * rows, e.g. because `fetch` leaves some out.
   */
  getPageSize?(state: PageState<Row>): number
  data?: PageState<Row>
}

/**
 * A list that is loaded page by page with the `fetch` function in its options. Loads run one after another, and reject
 * if that function does.
 */
export class MultiPageHelper<Row> {
  private state: PageState<Row>
  private queue = new TaskQueue()
  private pageSize: number

  constructor(private options: MultiPageHelperOptions<Row>) {
    this.state = options.data ?? createRecord({ data: List<Immutable<Row>>(), hasMore: true, count: 0 })
    this.pageSize = options.pageSize || 10
  }

  /** Reloads all rows loaded so far, at least one page. `callback` is called even if that fails. */
  fetch(callback?: () => void) {
    return this.load(() => ({ pageIndex: 0, pageSize: this.heldSize, all: true }), callback)
  }

  fetchNext(callback?: () => void) {
    const next = () => (this.state.get('data').isEmpty() ? 0 : this.heldSize)
    return this.load(() => ({ pageIndex: next(), pageSize: this.pageSize, all: false }), callback)
  }

  get() {
    return this.state
  }

  set(state: PageState<Row>) {
    this.state = state
  }

  private get heldSize() {
    return this.options.getPageSize?.(this.state) ?? Math.max(this.state.get('data').size, this.pageSize)
  }

  /**
   * Calls `request` only when all earlier loads have finished: the index and size of the next page depend on their
   * results.
   */
  private load(request: () => PageRequest, callback?: () => void) {
    return this.queue.run(async () => {
      try {
        this.state = await this.options.fetch(request(), this.state)
        return this.state
      } catch (error) {
        this.state = this.state.set('hasFailed', true)
        throw error
      } finally {
        callback?.()
      }
    })
  }
}
