import { errorHandle } from '@/core/errors/errorHandle'
import { fetchData } from '@/core/http/requests'
import { createRecord, type Immutable, toImmutable } from '@/core/util/immutable'
import { type AnyRow, type MountedList, mountedLists, type RowPatcher, type RowPredicate } from './mountedLists'
import { removeNestedRows } from './removeNestedRows'
import type { ListOwner, RowStore } from './rows'

export type FetchFunction = typeof fetchData.onTap
/** Sends requests with `get`. Resolves to null or undefined if the record can't be loaded. */
type LoadFunction<Fields> = (get: FetchFunction) => Promise<Fields | null | undefined>

/** Time, in ms, that users need to notice an update. If they tap earlier, they mean the previous version. */
const USER_REACTION_TIME_MS = 1000

/**
 * A record from the server, such as one recipe. Re-renders its owner (a model or a component) when the record changes:
 *
 *     this.medal = new LoadedRecord<Medal>(this, '/medal/get', { medalId })
 *     this.answer = new LoadedRecord(this, '/question/getAnswer', { contentId }, toAnswer)
 *
 * `toRecord`, the last argument, converts the response data to the record. If it returns nothing, the load has failed.
 * To load a record with several requests, pass a function instead of the path.
 *
 * Functions for the rows of a list, such as `toggleRow` for likes, also accept a `LoadedRecord`.
 */
export class LoadedRecord<Fields extends object, Answer = Fields> implements RowStore<Immutable<Fields>>, MountedList {
  /** Reset when the next load starts. */
  hasFailed = false
  private record = createRecord({}) as unknown as Immutable<Fields>
  private replacedAt = 0
  private previousRecord = this.record
  private load: LoadFunction<Fields>
  private loadCount = 0
  private latestLoad = Promise.resolve(false)
  /**
   * Number of the latest load when the user last changed the record. If that load was still pending, its response is
   * discarded, because it may lack the change.
   */
  private loadCountAtChange = 0
  private isUnconfirmed = false
  /**
   * Whether to load the record again as soon as the server has confirmed the user's change, because a response that
   * came in the meantime was discarded.
   */
  private needsReload = false
  /** Whether the user has deleted the record. Its page still shows it while closing; the next load clears it. */
  private isDeleted = false

  constructor(
    private owner: ListOwner,
    source: string | LoadFunction<Fields>,
    params?: object,
    toRecord = (answer: Answer) => answer as unknown as Fields | null | undefined,
  ) {
    this.load =
      typeof source === 'string'
        ? async (get) => {
            const answer = await get<Answer | null>(source, params)
            return answer && toRecord(answer)
          }
        : source
    mountedLists.add(this)
  }

  /**
   * Resolves to true on success. If another load starts in the meantime, resolves to the result of that load. Network
   * errors are shown only if the previous load has failed, too.
   */
  fetch(get: FetchFunction = this.hasFailed ? fetchData.onTap : fetchData): Promise<boolean> {
    this.latestLoad = this.loadOnce(get)
    return this.latestLoad
  }

  /** Unlike `fetch`, always shows network errors, because the user has tapped and is waiting. */
  fetchOnTap() {
    return this.fetch(fetchData.onTap)
  }

  private async loadOnce(get: FetchFunction): Promise<boolean> {
    const loadNumber = ++this.loadCount
    this.needsReload = false
    if (this.hasFailed || this.isDeleted) {
      if (this.isDeleted) this.replace(createRecord({}) as unknown as Immutable<Fields>)
      this.isDeleted = false
      this.hasFailed = false
      this.change()
    }
    // A response that lacks a part of the record counts as a failure, too.
    const answer = await this.load(get).catch((error) => void errorHandle(error, 'error'))
    if (loadNumber !== this.loadCount) return this.latestLoad
    if (answer && this.loadCountAtChange === loadNumber) return this.reloadAfterChange()
    this.hasFailed = !answer
    if (answer) this.replace(toImmutable(answer) as Immutable<Fields>)
    this.change()
    return Boolean(answer)
  }

  /** Returns an empty record until the first response. */
  get() {
    return this.record
  }
  /** Props for the placeholder that is shown until the record has loaded: `<LoadingPage {...loading} />`. */
  get loading() {
    return { hasFailed: this.hasFailed, onRetry: this.retry }
  }
  private retry = () => this.fetch()
  retryIfFailed() {
    const { hasFailed } = this
    if (hasFailed) this.fetch(fetchData)
    return hasFailed
  }
  /** Replaces the record without a request, e.g. with the row of a list that the user has just tapped. */
  set(record: Immutable<Fields>) {
    this.replace(record)
    this.change()
  }
  private replace(record: Immutable<Fields>) {
    this.previousRecord = this.getSeenRecord()
    this.record = record
    this.replacedAt = performance.now()
  }
  /**
   * Returns the record as the user saw it when they tapped, e.g. with the price to which they have agreed. If the
   * record was updated less than a second ago, that's the previous version.
   */
  getSeenRecord() {
    const isTooNew = performance.now() - this.replacedAt < USER_REACTION_TIME_MS
    return isTooNew && !this.previousRecord.isEmpty() ? this.previousRecord : this.record
  }

  // The following methods implement `RowStore`: the record acts as a list with a single row.

  getItem() {
    return this.record
  }
  setItem(record: Immutable<Fields>, isUnconfirmed = false) {
    this.replace(record)
    this.loadCountAtChange = this.loadCount
    this.isUnconfirmed = isUnconfirmed
    if (this.needsReload && !isUnconfirmed) this.fetch()
  }
  change() {
    this.owner.change()
  }
  patchAll(patch: RowPatcher, isUnconfirmed?: boolean) {
    const patched = patch(this.record as AnyRow)
    if (!patched) return
    this.setItem(patched as Immutable<Fields>, isUnconfirmed)
    this.change()
  }
  /**
   * Removes deleted rows from the lists within the record. If the record itself was deleted, it's cleared by the next
   * load, not immediately: its page still shows it while closing.
   */
  removeAll(matches: RowPredicate) {
    this.isDeleted ||= matches(this.record as AnyRow)
    const record = this.isDeleted ? this.record : removeNestedRows(this.record, matches)
    if (record === this.record) return
    this.setItem(record)
    this.change()
  }

  /**
   * Called when the user has changed the record during a load, so that the response may lack the change. Loads the
   * record again as soon as the server has confirmed the change.
   */
  private async reloadAfterChange() {
    if (!this.isUnconfirmed) return this.fetch()
    this.needsReload = true
    return true
  }
}
