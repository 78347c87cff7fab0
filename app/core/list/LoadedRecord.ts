import { errorHandle } from '@/core/errors/errorHandle'
import { fetchData } from '@/core/http/requests'
import { createRecord, type Immutable, toImmutable } from '@/core/util/immutable'
import {
  type AnyRow,
  type MountedList,
  mountedLists,
  patchNestedRecords,
  type RowPatcher,
  type RowPredicate,
} from './mountedLists'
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
  private latestLoad = Promise.resolve(false)
  /** Whether the user has changed the record since the latest load started. Its response may lack the change. */
  private isChanged = false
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
    this.isChanged = false
    if (this.hasFailed || this.isDeleted) {
      if (this.isDeleted) this.replace(createRecord({}) as unknown as Immutable<Fields>)
      this.isDeleted = false
      this.hasFailed = false
      this.change()
    }
    const load = this.load(get)
      // A response that lacks a part of the record counts as a failure, too.
      .catch((error) => void errorHandle(error, 'error'))
      .then((answer): boolean | Promise<boolean> => {
        if (load !== this.latestLoad) return this.latestLoad
        if (answer && this.isChanged) return this.fetch(get)
        this.hasFailed = !answer
        if (answer) this.replace(toImmutable(answer) as Immutable<Fields>)
        this.change()
        return Boolean(answer)
      })
    this.latestLoad = load
    return load
  }

  /** Unlike `fetch`, always shows network errors, because the user has tapped and is waiting. */
  fetchOnTap() {
    return this.fetch(fetchData.onTap)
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
  setItem(record: Immutable<Fields>) {
    this.replace(record)
    this.isChanged = true
  }
  change() {
    this.owner.change()
  }
  /** Also applies the patch to the rows of lists within the record. */
  patchAll(patch: RowPatcher) {
    // Fast, because each like calls this for all records that the user has opened.
    const patched = patchNestedRecords(this.record, patch, true)
    if (patched === this.record) return
    this.setItem(patched)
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
}
