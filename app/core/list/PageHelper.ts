import { getIn, is, List } from 'immutable'
import { errorHandle } from '@/core/errors/errorHandle'
import { http } from '@/core/http/http'
import { type Immutable, type Rec, rec, toImmutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { SerialQueue } from '@/core/util/SerialQueue'
import { type AnyRow, everywhere, type Matches, type Patch, type Shown } from './everywhere'
import { readRecords } from './readRecords'
import type { Owner, Rows } from './rows'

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

/** All that a view needs of a list: `<ListView {...listProps(state)} cell={…} />`. */
export type PageState<Row> = Rec<{
  /** In the order in which they first came. */
  data: List<Immutable<Row>>
  /** False when the last page brought nothing new. */
  hasMore: boolean
  count: number
  /** The last load was refused or never answered. */
  hasFailed?: boolean
  /** Loads the list again. */
  fetch?: () => Promise<boolean>
  /** Loads its next page. */
  fetchNext?: () => Promise<boolean>
}>

/** A load that is on its way. */
interface Load {
  /** It follows the rows held, and tells nothing of them. */
  isNextPage: boolean
  /** The one before it has failed: the user is told when this one does, too. */
  isRetry: boolean
  /** How many changes the service had confirmed when it set out. */
  changes: number
  /** Whether it has succeeded. */
  result: Promise<boolean>
}

interface Options {
  /** 10, if not given. */
  pageSize?: number
  /** Also tells the service the last row held: the argument `key` is what lies at `keyPath` of it. */
  lastCursor?: { key: string; keyPath: string[] }
}

/**
 * A list that the service sends page by page. Its owner draws it whenever it has changed:
 *
 *     this.list = new PageHelper(this, '/dish/getAll', toRows)
 *
 * It loads one page at a time and holds each row once. All loads resolve to whether they succeeded, and join one of
 * their kind that is running, unless that set out before the last change: then they follow it.
 * What the user changes meanwhile is newer than their answer.
 */
export class PageHelper<Row extends { key: RowKey }> implements Rows<Immutable<Row>>, Shown {
  private state: PageState<Row>
  private rows = new Map<string, Immutable<Row>>()
  private requests = 0
  /** The request that was the latest one when the user changed or deleted the row with the key. */
  private changes = new Map<string, number>()
  private running?: Load
  private repeat?: () => Promise<boolean>
  private queue = new SerialQueue()
  private pageSize: number

  constructor(
    private owner: Owner,
    private url: string,
    /** Gets the answer's `data`, and true when the list is loaded from its start. */
    private dataFilter: (data: never, isReload?: boolean) => PageChunk<Row>,
    private options: Options = {},
  ) {
    this.pageSize = options.pageSize || 10
    this.state = this.toState([], true)
    everywhere.add(this)
  }

  /** Loads the next page. */
  fetchNext() {
    return this.load(async () => !this.state.get('hasMore') || this.loadNext(), this.heldCount > 0)
  }

  /** Loads everything that is held again, at least one page. */
  fetchAll() {
    return this.load(() => {
      // One more than a complete list holds: the service may have put something behind its last row.
      const size = this.heldCount + (this.state.get('hasMore') ? 0 : 1)
      return this.reload(Math.max(size, this.pageSize))
    })
  }

  fetch() {
    return this.fetchAll()
  }

  /** Loads everything again and the rows that the service has put in front. */
  fetchPrev(count = 1) {
    return this.load(() => this.reload(this.heldCount + count))
  }

  get() {
    return this.state
  }

  /** Takes a state such as one from a cache. */
  set(state?: PageState<Row>) {
    if (!state) return
    this.rows = new Map(state.get('data').map((row) => [keyOf(row), row]))
    this.state = this.toState(this.rows.values(), state.get('hasMore'), state.get('count'))
  }

  clear() {
    this.rows.clear()
    this.state = this.toState([], false)
  }

  /** Puts the row in the place of the one with its key, or at the end. */
  setItem(row: Immutable<Row>, isUnconfirmed?: boolean) {
    this.rows.set(keyOf(row), row)
    this.changes.set(keyOf(row), isUnconfirmed ? Number.POSITIVE_INFINITY : this.requests)
    this.state = this.state.set('data', List(this.rows.values()))
  }

  /** The row with the key, or an empty one. */
  getItem(key: RowKey) {
    return this.rows.get(String(key)) ?? (rec({}) as unknown as Immutable<Row>)
  }

  change() {
    this.owner.change()
  }

  patchAll(patch: Patch, isUnconfirmed?: boolean) {
    const rows = [...this.rows.values()].flatMap((row) => patch(row as AnyRow) ?? [])
    for (const row of rows) this.setItem(row as Immutable<Row>, isUnconfirmed)
    if (rows.length) this.change()
  }

  removeAll(matches: Matches) {
    const keys = [...this.rows.keys()].filter((key) => matches(this.rows.get(key) as AnyRow))
    if (!keys.length) return
    for (const key of keys) {
      this.rows.delete(key)
      this.changes.set(key, this.requests)
    }
    const count = Math.max(0, this.state.get('count') - keys.length)
    this.state = this.state.set('data', List(this.rows.values())).set('count', count)
    this.change()
  }

  loadFailed() {
    if (!this.state.get('hasFailed')) return
    this.state = this.state.set('hasFailed', false)
    this.change()
    this.repeat?.()
  }

  private get heldCount() {
    return this.state.get('data').size
  }

  private toState(rows: Iterable<Immutable<Row>>, hasMore: boolean, count = 0): PageState<Row> {
    return rec({ data: List(rows), hasMore, count, fetch: this.reloadFromView, fetchNext: this.loadMoreFromView })
  }

  // The same functions for the list's life: rows that get them don't draw again.
  private reloadFromView = () => this.fetch()
  private loadMoreFromView = () => this.fetchNext()

  private load(step: () => Promise<boolean>, isNextPage = false): Promise<boolean> {
    const { running } = this
    if (running) {
      const knowsEnough = isNextPage ? running.isNextPage : !running.isNextPage && running.changes === http.changes
      if (knowsEnough) return running.result
      // Where a reload has just failed, the next page would hide that.
      return running.result.then((isLoaded) => (isLoaded || !isNextPage) && this.load(step, isNextPage))
    }
    this.repeat = () => this.load(step, isNextPage)
    const { changing } = http
    const isRetry = this.state.get('hasFailed') === true
    this.state = this.state.set('hasFailed', false)
    if (isRetry) this.change()
    const result = new Promise<boolean>((resolve) => {
      this.queue.run(async (done) => {
        const isLoaded = await this.take(step)
        this.running = undefined
        resolve(isLoaded)
        done()
        this.change()
        // The service may not have known yet what the user was changing.
        if (isLoaded) changing?.then(() => this.fetch())
      })
    })
    this.running = { isNextPage, isRetry, changes: http.changes, result }
    return result
  }

  /** However the step goes, the next load can start. */
  private async take(step: () => Promise<boolean>) {
    try {
      if (await step()) return true
    } catch (error) {
      errorHandle(error, 'error')
    }
    this.fail()
    return false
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
    const { rows: former, state } = this
    this.rows = new Map()
    this.store(chunk, former)
    const lastKey = (held: PageState<Row>) => keyOf(held.get('data').last())
    // What was complete, and ends with the same row, still is.
    if (!state.get('hasMore') && lastKey(this.state) === lastKey(state)) this.state = this.state.set('hasMore', false)
    return true
  }

  /** Gives the page, or nothing when the service refused. */
  private async request(params: object, isReload?: boolean) {
    this.requests++
    const get = this.running?.isRetry ? http.getOnTap : http.get
    const { code, msg, data } = await get(this.url, params)
    // Some endpoints answer with nothing at all where they have no rows.
    if (code === 0) return data ? readRecords(data, (page) => this.dataFilter(page as never, isReload)) : { data: [] }
    message(msg)
  }

  private store({ data, count = 0, pageSize }: PageChunk<Row>, former = this.rows) {
    for (const row of data) {
      const key = String(row.key)
      const held = former.get(key)
      const isNewer = (this.changes.get(key) ?? 0) >= this.requests
      const next = toImmutable(row)
      // A row that is still the same is not drawn again, and one that the user has deleted meanwhile stays away.
      if (isNewer ? held : held && is(held, next)) this.rows.set(key, held as Immutable<Row>)
      else if (!isNewer) this.rows.set(key, next)
    }
    this.state = this.toState(this.rows.values(), (pageSize || data.length) > 0, count)
  }
}

const keyOf = (row?: object) => String(getIn(row, ['key'], ''))
