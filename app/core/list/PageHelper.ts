import { getIn, is, List } from 'immutable'
import { message } from '@/core/dialog/message'
import { errorHandle } from '@/core/errors/errorHandle'
import { http } from '@/core/http/http'
import { type Immutable, type Rec, rec, toImmutable } from '@/core/util/immutable'
import { readRecords } from './readRecords'
import { SerialQueue } from './SerialQueue'

export type RowKey = string | number

/** One answer of a paged endpoint, completed by the list's filter. */
export interface PageChunk<Row> {
  /** Every row has a key of its own. */
  data: Row[]
  /** How many rows the service has in all. */
  count?: number
  /** How many rows the service sent, where the filter dropped some. */
  pageSize?: number
}

export type PageState<Row> = Rec<{
  /** In the order in which they first came. */
  data: List<Immutable<Row>>
  /** False when the last page brought nothing new. */
  hasMore: boolean
  count: number
  /** The last load was refused or never answered. */
  hasFailed?: boolean
}>

interface Options {
  /** Also tells the service the last row held: the argument `key` is what lies at `keyPath` of it. */
  lastCursor?: { key: string; keyPath: string[] }
}

/**
 * A list that the service sends page by page. It loads one page at a time and holds each row once.
 * All loads resolve to whether they succeeded, and join one that is running; only a reload waits for the next page.
 * Their callback draws the list anew: it is called either way.
 */
export class PageHelper<Row extends { key: RowKey }> {
  private state: PageState<Row> = rec({ data: List<Immutable<Row>>(), hasMore: true, count: 0 })
  private rows = new Map<string, Immutable<Row>>()
  private isBusy = false
  /** What loads follows the rows held, and tells nothing of them. */
  private isNextPage = false
  private running = Promise.resolve(true)
  private queue = new SerialQueue()
  private pageSize: number

  constructor(
    private url: string,
    /** Gets the answer's `data`, and true when the list is loaded from its start. */
    private dataFilter: (data: never, isReload?: boolean) => PageChunk<Row>,
    pageSize?: number,
    private options: Options = {},
  ) {
    this.pageSize = pageSize || 10
  }

  /** Loads the next page. */
  fetchNext(callback?: () => void) {
    return this.load(
      async () => {
        if (this.state.get('hasMore')) return this.loadNext()
        this.isBusy = false
        return true
      },
      callback,
      this.heldCount > 0,
    )
  }

  /** Loads everything that is held again, at least one page. */
  fetchAll(callback?: () => void) {
    return this.load(() => this.reload(Math.max(this.heldCount, this.pageSize)), callback)
  }

  fetch(callback?: () => void) {
    return this.fetchAll(callback)
  }

  /** Loads everything again and the rows that the service has put in front. */
  fetchPrev(callback?: () => void, count = 1) {
    return this.load(() => this.reload(this.heldCount + count), callback)
  }

  /** Resolves once no load is running, so that the next one is made. */
  settled() {
    return this.running
  }

  get() {
    return this.state
  }

  /** Takes a state such as one from a cache. */
  set(state?: PageState<Row>) {
    if (!state) return
    this.state = state
    this.rows = new Map(state.get('data').map((row) => [keyOf(row), row]))
  }

  clear() {
    this.set(rec({ data: List<Immutable<Row>>(), hasMore: false, count: 0 }))
  }

  /** Puts the row in the place of the one with its key, or at the end. */
  setItem(row: Immutable<Row>) {
    this.rows.set(keyOf(row), row)
    this.state = this.state.set('data', List(this.rows.values()))
  }

  /** The row with the key, or an empty one. */
  getItem(key: RowKey) {
    return this.rows.get(String(key)) ?? (rec({}) as unknown as Immutable<Row>)
  }

  private get heldCount() {
    return this.state.get('data').size
  }

  /** However the step goes, the promise settles and the next load can start. */
  private load(step: () => Promise<boolean>, callback?: () => void, isNextPage = false): Promise<boolean> {
    if (this.isBusy) {
      const mustWait = this.isNextPage && !isNextPage
      return mustWait ? this.running.then(() => this.load(step, callback)) : this.running
    }
    this.isBusy = true
    this.isNextPage = isNextPage
    this.state = this.state.set('hasFailed', false)
    this.running = new Promise((resolve) => {
      this.queue.run(async (done) => {
        let isLoaded = false
        try {
          isLoaded = await step()
        } catch (error) {
          errorHandle(error, 'error')
        }
        if (!isLoaded) this.fail()
        resolve(isLoaded)
        done()
        callback?.()
      })
    })
    return this.running
  }

  /** A list without rows isn't known to be empty. */
  private fail() {
    const hasMore = this.state.get('hasMore') || this.state.get('data').isEmpty()
    this.state = this.state.set('hasFailed', true).set('hasMore', hasMore)
  }

  private async loadNext() {
    const { lastCursor } = this.options
    const last = this.state.get('data').last()
    const cursor = lastCursor && last && { [lastCursor.key]: getIn(last, lastCursor.keyPath, undefined) }
    const chunk = await this.request({ pageIndex: this.heldCount, pageSize: this.pageSize, ...cursor })
    if (!chunk) return false
    const formerSize = this.rows.size
    this.store(chunk)
    // Some endpoints repeat their last rows for ever.
    if (this.rows.size === formerSize) this.state = this.state.set('hasMore', false)
    return true
  }

  private async reload(pageSize: number) {
    const chunk = await this.request({ pageIndex: 0, pageSize }, true)
    if (!chunk) return false
    const hadMore = this.state.get('hasMore')
    const former = this.rows
    this.rows = new Map()
    this.store(chunk, former)
    if (!hadMore && this.state.get('hasMore')) await this.loadNext()
    return true
  }

  /** Gives the page, or nothing when the service refused. */
  private async request(params: object, isReload?: boolean) {
    const { code, msg, data } = await http.get(this.url, params).finally(() => {
      this.isBusy = false
    })
    // Some endpoints answer with nothing at all where they have no rows.
    if (code === 0) return data ? readRecords(data, (page) => this.dataFilter(page as never, isReload)) : { data: [] }
    message(msg)
  }

  private store({ data, count = 0, pageSize }: PageChunk<Row>, former = this.rows) {
    for (const row of data) {
      const key = String(row.key)
      const held = former.get(key)
      const next = toImmutable(row)
      // A row that is still the same is not drawn again.
      this.rows.set(key, held && is(held, next) ? held : next)
    }
    this.state = rec({ data: List(this.rows.values()), hasMore: (pageSize || data.length) > 0, count })
  }
}

const keyOf = (row: object) => String(getIn(row, ['key'], ''))
