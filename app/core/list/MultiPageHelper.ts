import { List } from 'immutable'
import { type Immutable, rec } from '@/core/util/immutable'
import { TaskQueue } from '@/core/util/TaskQueue'
import type { PageState } from './PageHelper'

export interface PageRequest {
  /** How many rows come before the first one wanted. */
  pageIndex: number
  pageSize: number
  /** True to load everything that is held again. */
  all: boolean
}

interface Options<Row> {
  /** Makes the requests and gives back the whole next state. */
  fetch(request: PageRequest, state: PageState<Row>): Promise<PageState<Row>>
  pageSize?: number
  /** How many rows of the service the state stands for, where that is not the number of rows held. */
  getPageSize?(state: PageState<Row>): number
  data?: PageState<Row>
}

/**
 * A paged list whose owner makes the requests. Every call is carried out, one after another. A load that fails
 * rejects; the callback draws the list anew, and is called either way.
 */
export class MultiPageHelper<Row> {
  private state: PageState<Row>
  private queue = new TaskQueue()
  private pageSize: number

  constructor(private options: Options<Row>) {
    this.state = options.data ?? rec({ data: List<Immutable<Row>>(), hasMore: true, count: 0 })
    this.pageSize = options.pageSize || 10
  }

  /** Loads everything that is held again, at least one page. */
  fetch(callback?: () => void) {
    return this.load(() => ({ pageIndex: 0, pageSize: this.heldSize, all: true }), callback)
  }

  /** Loads the next page. */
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

  /** The request is put together when its turn has come. */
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
