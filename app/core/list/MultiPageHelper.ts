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

interface Options<Row> {
  /** Sends the requests, and resolves to the complete new state of the list. */
  fetch(request: PageRequest, state: PageState<Row>): Promise<PageState<Row>>
  pageSize?: number
  /** Returns how many of the server's rows the state covers, if that isn't the number of rows in it. */
  getPageSize?(state: PageState<Row>): number
  data?: PageState<Row>
}

/**
 * A paged list whose owner sends the requests itself. Loads run one after another. Each returns a promise that rejects
 * if the load fails. In both cases `callback` is called, so that the owner can re-render.
 */
export class MultiPageHelper<Row> {
  private state: PageState<Row>
  private queue = new TaskQueue()
  private pageSize: number

  constructor(private options: Options<Row>) {
    this.state = options.data ?? createRecord({ data: List<Immutable<Row>>(), hasMore: true, count: 0 })
    this.pageSize = options.pageSize || 10
  }

  /** Reloads all rows loaded so far, at least one page. */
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
   * `request` is called only when all earlier loads have finished, since its index and size depend on their results.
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
