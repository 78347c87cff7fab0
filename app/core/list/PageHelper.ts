import { getIn, List } from 'immutable'
import { errorHandle } from '@/core/errors/errorHandle'
import { http } from '@/core/http/http'
import { createRecord, type Immutable, type ImmutableRecord, isEqualToData, toImmutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { TaskQueue } from '@/core/util/TaskQueue'
import { type AnyRow, type MountedList, mountedLists, type RowPatcher, type RowPredicate } from './mountedLists'
import { parseValidRecords } from './parseValidRecords'
import type { ListOwner, RowStore } from './rows'

export type RowKey = string | number

/** One page of a list. The `dataFilter` of a `PageHelper` converts the data of a response to this format. */
export interface PageChunk<Row> {
  /** Each row needs a `key` that no other row of the list has. */
  data: Row[]
  /** Total number of rows on the server. */
  count?: number
  /**
   * Number of rows in the response. Needed only if `dataFilter` removes some of them: by default, it's the length of
   * `data`.
   */
  pageSize?: number
}

/** State of a list that is loaded page by page. Views show it with `<ListView {...getListProps(state)} cell={…} />`. */
export type PageState<Row> = ImmutableRecord<{
  /** The loaded rows, without duplicates: a row that a later page repeats keeps its position. */
  data: List<Immutable<Row>>
  /** False after a page without new rows. */
  hasMore: boolean
  count: number
  hasFailed?: boolean
  /** Reloads all rows loaded so far. */
  fetch?: () => Promise<boolean>
  fetchNext?: () => Promise<boolean>
}>

/** Maximum number of successive pages that are loaded although `dataFilter` has removed all of their rows. */
const MAX_HIDDEN_PAGES = 10

interface PageHelperOptions {
  /** 10 by default. */
  pageSize?: number
  /**
   * For endpoints that need the id of the last loaded row: `{ key: 'lastId', keyPath: ['contentId'] }` sends the row's
   * `contentId` as the parameter `lastId`.
   */
  lastCursor?: { key: string; keyPath: string[] }
}

/**
 * A list that is loaded from the server page by page. Re-renders its owner after each load:
 *
 *     this.list = new PageHelper(this, '/dish/getAll', toRows)
 *
 * Loads run one after another, and resolve to true on success. Their responses don't overwrite rows that the user has
 * changed or deleted since the request.
 */
export class PageHelper<Row extends { key: RowKey }> implements RowStore<Immutable<Row>>, MountedList {
  private state: PageState<Row>
  private rows = new Map<string, Immutable<Row>>()
  /** Number of loaded rows that `dataFilter` has removed. */
  private hiddenCount = 0
  /** Keys of the rows that the user has changed or deleted since the last request. */
  private changedKeys = new Set<string>()
  private queue = new TaskQueue()
  /** Whether the current load repeats a failed one. Only then are network errors shown, as in `LoadedRecord`. */
  private isRetry = false
  /** The reload that hasn't started yet because it waits for earlier loads. Further calls of `fetch` share it. */
  private nextReload?: Promise<boolean>
  private pageSize: number

  constructor(
    private owner: ListOwner,
    private url: string,
    /** Converts the `data` of a response to rows. `isReload` is true if the list is loaded from its first row. */
    private dataFilter: (data: never, isReload?: boolean) => PageChunk<Row>,
    private options: PageHelperOptions = {},
  ) {
    this.pageSize = options.pageSize || 10
    this.state = this.toState([], true)
    mountedLists.add(this)
  }

  fetchNext() {
    const { loadedCount } = this
    return this.load(async () => {
      // The loads before this one may have loaded the page already, or failed.
      if (this.loadedCount > loadedCount || !this.state.get('hasMore')) return true
      return !this.state.get('hasFailed') && this.loadNext()
    })
  }

  /** Reloads all rows loaded so far, at least one page. */
  fetchAll() {
    this.nextReload ??= this.load(() => {
      this.nextReload = undefined
      // If the list is complete, request one more row, to notice rows that were added at its end.
      const size = this.loadedCount + (this.state.get('hasMore') ? 0 : 1)
      return this.reload(Math.max(size, this.pageSize))
    })
    return this.nextReload
  }

  fetch() {
    return this.fetchAll()
  }

  /** Reloads the list, including `count` new rows at its start, e.g. after the user has posted something. */
  fetchPrev(count = 1) {
    return this.load(() => this.reload(this.loadedCount + count))
  }

  get() {
    return this.state
  }

  /** Replaces the list's state without a request, e.g. with a cached state. */
  set(state?: PageState<Row>) {
    if (!state) return
    this.rows = new Map(state.get('data').map((row) => [getRowKey(row), row]))
    const next = this.toState(this.rows.values(), state.get('hasMore'), state.get('count'))
    this.state = next.set('hasFailed', state.get('hasFailed'))
  }

  clear() {
    this.rows.clear()
    this.hiddenCount = 0
    this.state = this.toState([], false)
  }

  /** Replaces the row with the same key, or adds the row. */
  setItem(row: Immutable<Row>) {
    this.setItems([row])
  }

  private setItems(rows: Immutable<Row>[]) {
    for (const row of rows) {
      this.rows.set(getRowKey(row), row)
      this.changedKeys.add(getRowKey(row))
    }
    this.state = this.state.set('data', List(this.rows.values()))
  }

  getItem(key: RowKey) {
    return this.rows.get(String(key)) ?? (createRecord({}) as unknown as Immutable<Row>)
  }

  change() {
    this.owner.change()
  }

  patchAll(patch: RowPatcher) {
    const changed = [...this.rows.values()].flatMap((row) => {
      const patched = patch(row as AnyRow)
      return patched === row ? [] : (patched as Immutable<Row>)
    })
    if (!changed.length) return
    this.setItems(changed)
    this.change()
  }

  removeAll(matches: RowPredicate) {
    const keys = [...this.rows.keys()].filter((key) => matches(this.rows.get(key) as AnyRow))
    if (!keys.length) return
    for (const key of keys) {
      this.rows.delete(key)
      this.changedKeys.add(key)
    }
    const count = Math.max(0, this.state.get('count') - keys.length)
    this.state = this.state.set('data', List(this.rows.values())).set('count', count)
    this.change()
  }

  retryIfFailed() {
    if (!this.state.get('hasFailed')) return false
    // Reset this first, so that another network error isn't shown: the user hasn't asked for this load.
    this.resetFailure()
    this.fetch()
    return true
  }

  /** Number of rows that the server has sent, which is the index of the next row to load. */
  private get loadedCount() {
    return this.rows.size + this.hiddenCount
  }

  private toState(rows: Iterable<Immutable<Row>>, hasMore: boolean, count = 0): PageState<Row> {
    return createRecord({
      data: List(rows),
      hasMore,
      count,
      fetch: this.reloadFromView,
      fetchNext: this.loadMoreFromView,
    })
  }

  // Created only once: components that get these functions as props would re-render if the functions changed.
  private reloadFromView = () => this.fetch()
  private loadMoreFromView = () => this.fetchNext()

  private resetFailure() {
    this.state = this.state.set('hasFailed', false)
    this.change()
  }

  private load(step: () => Promise<boolean>) {
    const isRetry = this.state.get('hasFailed') === true
    if (isRetry) this.resetFailure()
    return this.queue.run(async () => {
      this.isRetry = isRetry
      const isLoaded = await step().catch((error) => {
        errorHandle(error, 'error')
        return false
      })
      if (!isLoaded) this.markAsFailed()
      this.change()
      return isLoaded
    })
  }

  /** If the list is empty, also sets `hasMore`: there may be rows on the server. */
  private markAsFailed() {
    const hasMore = this.state.get('hasMore') || this.state.get('data').isEmpty()
    this.state = this.state.set('hasFailed', true).set('hasMore', hasMore)
  }

  private async loadNext(remainingPages = MAX_HIDDEN_PAGES): Promise<boolean> {
    const { lastCursor } = this.options
    const last = this.state.get('data').last()
    const cursor = lastCursor && last && { [lastCursor.key]: getIn(last, lastCursor.keyPath, undefined) }
    const chunk = await this.request({ pageIndex: this.loadedCount, pageSize: this.pageSize, ...cursor })
    if (!chunk) return false
    const formerSize = this.rows.size
    // Later pages may lack the total number of rows.
    this.storeRows({ ...chunk, count: chunk.count ?? this.state.get('count') })
    if (this.rows.size > formerSize) return true
    // If `dataFilter` has removed all rows of the page, load the next one: users can't do that themselves, because the
    // list hasn't become longer.
    if (chunk.pageSize && !chunk.data.length && remainingPages) return this.loadNext(remainingPages - 1)
    // Some endpoints repeat their last rows endlessly, so a page without new rows ends the list.
    this.state = this.state.set('hasMore', false)
    return true
  }

  private async reload(pageSize: number) {
    const chunk = await this.request({ pageIndex: 0, pageSize }, true)
    if (!chunk) return false
    const { rows: former, state } = this
    this.rows = new Map()
    this.hiddenCount = 0
    this.storeRows(chunk, former)
    const lastKey = (held: PageState<Row>) => getRowKey(held.get('data').last())
    // If the list was complete and still ends with the same row, it's still complete.
    if (!state.get('hasMore') && lastKey(this.state) === lastKey(state)) this.state = this.state.set('hasMore', false)
    // If `dataFilter` has removed all rows of this page, load the next one. Users can't do that themselves by
    // scrolling, because an empty list doesn't scroll.
    return this.rows.size > 0 || !this.state.get('hasMore') || this.loadNext()
  }

  private async request(params: object, isReload?: boolean) {
    this.changedKeys.clear()
    const get = this.isRetry ? http.getOnTap : http.get
    const { code, msg, data } = await get(this.url, params)
    if (code !== 0) return void message(msg)
    return parseValidRecords(data, (page) => this.dataFilter(page as never, isReload)) ?? { data: [] }
  }

  private storeRows({ data, count = 0, pageSize }: PageChunk<Row>, former = this.rows) {
    for (const row of data) {
      const key = String(row.key)
      const held = former.get(key)
      const isChanged = this.changedKeys.has(key)
      // Keep the current row if the user has changed it since the request. Also keep it if the new one is equal:
      // replacing it would only cause a re-render.
      if (held && (isChanged || isEqualToData(held, row))) this.rows.set(key, held)
      // Don't add a row again that the user has deleted since the request.
      else if (!isChanged) this.rows.set(key, toImmutable(row))
    }
    const receivedCount = pageSize || data.length
    this.hiddenCount += receivedCount - data.length
    this.state = this.toState(this.rows.values(), receivedCount > 0, count)
  }
}

const getRowKey = (row?: object) => String(getIn(row, ['key'], ''))
