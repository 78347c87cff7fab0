import { getIn, type List, setIn } from 'immutable'
import { type ApiResponse, isResponseMissing } from '@/core/http/http'
import { createRecord } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { parseServerFlag } from '@/core/util/parseServerFlag'
import { type AnyRow, type MountedList, mountedLists, type RecordSelector } from './mountedLists'
import type { RowKey } from './PageHelper'

/** The model or component that shows a list or a record. */
export interface ListOwner {
  /** Re-renders the screen. Called when the list or record has changed. */
  change(): void
}

interface KeyedRow extends AnyRow {
  get(member: 'key'): RowKey
}

/**
 * A list whose rows are read and replaced by key, because their positions may change while a request is pending.
 * `PageHelper` implements this, and so does `LoadedRecord`, which acts as a list with a single row.
 */
export interface RowStore<Row> extends ListOwner {
  /** Returns an empty record if there is no row with the key. */
  getItem(key: RowKey): Row
  /** Replaces the row that has the same key. `isUnconfirmed`: the server hasn't confirmed the change yet. */
  setItem(row: Row, isUnconfirmed?: boolean): void
  fetch?(): Promise<boolean>
}

/**
 * Creates a `RowStore` for an immutable list that a model stores itself. If the list is part of a `LoadedRecord`,
 * `fetch` should reload that record.
 *
 * Keep the returned object in the model. Once it's garbage-collected, the list no longer shows changes that the user
 * makes on other screens.
 */
export function createRowStore<Row extends KeyedRow>(
  owner: ListOwner,
  get: () => List<Row>,
  set: (rows: List<Row>, isUnconfirmed?: boolean) => void,
  fetch?: () => Promise<boolean>,
): RowStore<Row> {
  const hasKey = (key: RowKey) => (row: Row) => String(row.get('key')) === String(key)
  const store: RowStore<Row> & MountedList = {
    getItem: (key) => get().find(hasKey(key)) ?? (createRecord({}) as unknown as Row),
    setItem(row, isUnconfirmed) {
      const isFormer = hasKey(row.get('key'))
      const rows = get().map((held) => (isFormer(held) ? row : held))
      set(rows, isUnconfirmed)
    },
    change: () => owner.change(),
    fetch,
    patchAll(patch, isUnconfirmed) {
      let isChanged = false
      const rows = get().map((row) => {
        const patched = patch(row) as Row | undefined
        isChanged ||= patched !== undefined
        return patched ?? row
      })
      if (!isChanged) return
      set(rows, isUnconfirmed)
      owner.change()
    },
    /** Does nothing: the owner of the list removes deleted rows itself. */
    removeAll() {},
  }
  mountedLists.add(store)
  return store
}

/** A row that has been removed from the list in the meantime isn't added again. */
export function patchRow<Row extends AnyRow>(
  rows: RowStore<Row>,
  key: RowKey,
  patch: (row: Row) => Row,
  isUnconfirmed?: boolean,
) {
  const row = rows.getItem(key)
  if (!row.isEmpty()) rows.setItem(patch(row), isUnconfirmed)
  rows.change()
}

/**
 * Describes a like, reward or follow: which fields of a row change, and how to send the request. Each field is given by
 * its path, such as `['visitClient', 'likeNum']`.
 */
interface ToggleOptions {
  /** Path of the field that is 1 if the user has liked (rewarded, followed) the row, and 0 if not. */
  statePath: string[]
  /** Path of the same field in the response. Defaults to `statePath`. */
  responseStatePath?: string[]
  /**
   * Path of the total number of likes by all users, in the row and in the response. If the response doesn't have it,
   * the number in the row changes by one.
   */
  countPath?: string[]
  /**
   * Identifies the liked content or the followed user, e.g. `{ contentId: 5 }`. The change then also shows in all other
   * lists and on the content's own page.
   */
  subject?: RecordSelector
  /** All paths at which a row may store whether it's liked. Needed only if `statePath` differs between lists. */
  allStatePaths?: string[][]
  /** Whether the row changes only after the response, not immediately. */
  waitsForResponse?: boolean
  /** Sends the like, or undoes it if `isMarked` is true, which means that the user has already liked the row. */
  send(isMarked: boolean): Promise<ApiResponse<unknown>>
}

const DOUBLE_TAP_MS = 300

/** Whether the user has liked (rewarded, followed) the row, and how many users have. */
interface ToggleState {
  isSet: boolean
  total: number
}

const toOppositeState = ({ isSet, total }: ToggleState): ToggleState => ({
  isSet: !isSet,
  total: total + (isSet ? -1 : 1),
})

/**
 * Toggles with a pending request. They stay here for a moment after the response, so that `toggleRow` recognizes the
 * second tap of a double tap. The keys consist of the row's key and `statePath`.
 */
const pendingToggles = new Map<string, Pick<PendingToggle<AnyRow>, 'tappedAt' | 'turn'>>()
/** Ids of toggles whose last request got no response: the server may have saved the change anyway. */
const unansweredToggleIds = new Set<string>()

/**
 * Toggles a like, reward or follow. The row shows the change immediately, and reverts it if the server rejects it. If
 * the user taps again while the request is pending, the last tap wins. Resolves to true if the server has accepted the
 * change.
 */
export async function toggleRow<Row extends AnyRow>(rows: RowStore<Row>, key: RowKey, toggle: ToggleOptions) {
  const id = [key, ...toggle.statePath].join()
  const running = pendingToggles.get(id)
  if (running) {
    // Ignore the second tap of a double tap: it would undo the first one.
    if (Date.now() >= running.tappedAt + DOUBLE_TAP_MS) running.turn(rows)
    return false
  }
  const toggling = new PendingToggle(rows, key, toggle)
  pendingToggles.set(id, toggling)
  let isAccepted: boolean | undefined = false
  try {
    isAccepted = unansweredToggleIds.has(id) ? await toggling.retry() : await toggling.send()
    if (isAccepted === undefined) unansweredToggleIds.add(id)
    else unansweredToggleIds.delete(id)
  } finally {
    const pause = isAccepted ? toggling.tappedAt + DOUBLE_TAP_MS - Date.now() : 0
    if (pause > 0) setTimeout(() => pendingToggles.delete(id), pause)
    else pendingToggles.delete(id)
  }
  return isAccepted === true
}

class PendingToggle<Row extends AnyRow> {
  tappedAt = Date.now()
  private serverState: ToggleState
  private wantedState: ToggleState
  /** True while the rows are being reloaded because a request got no response. The server may have saved the change. */
  private isReloading = false

  constructor(
    private rows: RowStore<Row>,
    private key: RowKey,
    private toggle: ToggleOptions,
  ) {
    this.serverState = this.readState()
    this.wantedState = toOppositeState(this.serverState)
  }

  /**
   * Called when the user taps again during the request, maybe in a list on another screen. `rows` is the list that they
   * have tapped: they want the opposite of the state that it shows.
   */
  turn(rows: RowStore<AnyRow>) {
    if (this.toggle.waitsForResponse && !this.isReloading) return
    this.tappedAt = Date.now()
    this.wantedState =
      this.readState(rows).isSet === this.serverState.isSet ? toOppositeState(this.serverState) : this.serverState
    // Don't change the row while it's being reloaded. The response wouldn't overwrite the change, so the app wouldn't
    // learn the server's state.
    if (!this.isReloading) this.showState(this.wantedState, true)
  }

  /**
   * Resolves to true if the server has accepted the change, and to undefined if that's unknown, because neither the
   * request nor a reload got a response.
   */
  async send(): Promise<boolean | undefined> {
    const { wantedState, serverState } = this
    const { responseStatePath = this.toggle.statePath, countPath, waitsForResponse } = this.toggle
    if (!waitsForResponse) this.showState(wantedState, true)
    const answer = await this.toggle.send(serverState.isSet)
    if (answer.code === 0) {
      const data = answer.data ?? {}
      const isSet = parseServerFlag(getIn(data, responseStatePath, wantedState.isSet))
      const { total } = isSet === serverState.isSet ? serverState : wantedState
      this.serverState = { isSet, total: countPath ? Number(getIn(data, countPath, null) ?? total) : total }
    } else {
      this.showState(serverState)
      message(answer.msg)
      if (!isResponseMissing(answer)) return false
      const lastWanted = this.wantedState
      if (!(await this.reloadState())) {
        // If the user has tapped again meanwhile, show the error for that tap, too.
        if (this.wantedState !== lastWanted) message(answer.msg)
        return
      }
    }
    if (this.wantedState !== wantedState && this.wantedState.isSet !== this.serverState.isSet) {
      this.wantedState = toOppositeState(this.serverState)
      return this.send()
    }
    this.showState(this.serverState)
    return answer.code === 0
  }

  /**
   * Retries a toggle whose last request got no response: loads the server's state first, and sends a request only if it
   * isn't what the user wants.
   */
  async retry() {
    if (!(await this.reloadState()) && this.rows.fetch) return
    if (this.serverState.isSet === this.wantedState.isSet) return true
    const isAccepted = await this.send()
    // Without `fetch`, the app can't check whether the server has saved the first request. If it has, the second
    // request has undone the change: send a third one.
    const isUndone = isAccepted && !this.rows.fetch && this.serverState.isSet !== this.wantedState.isSet
    return isUndone ? this.send() : isAccepted
  }

  /** Resolves to true if the server's state is known now. */
  private async reloadState() {
    this.isReloading = true
    const isLoaded = await this.rows.fetch?.()
    this.isReloading = false
    // If the row is no longer in the list, the server's state is still unknown.
    if (!isLoaded || this.rows.getItem(this.key).isEmpty()) return false
    this.serverState = this.readState()
    this.showState(this.serverState)
    return true
  }

  private readState(rows: RowStore<AnyRow> = this.rows): ToggleState {
    const row = rows.getItem(this.key)
    const { statePath, countPath } = this.toggle
    return {
      isSet: parseServerFlag(getIn(row, statePath, 0)),
      total: countPath ? Number(getIn(row, countPath, 0)) || 0 : 0,
    }
  }

  /** Shows the state in the row, and in all other lists that contain the same content or user. */
  private showState({ isSet, total }: ToggleState, isUnconfirmed?: boolean) {
    const { statePath, countPath, subject, allStatePaths = [statePath] } = this.toggle
    const value = Number(isSet)
    /** Changes only fields that the row has: rows of other lists may lack some of them. */
    const setExistingFields = <Held extends AnyRow>(held: Held) =>
      [...allStatePaths.map((path) => ({ path, value })), ...(countPath ? [{ path: countPath, value: total }] : [])]
        .filter(({ path }) => held.getIn(path) !== undefined)
        .reduce((marked, member) => marked.setIn(member.path, member.value), held)
    const setMark = (row: Row) => {
      const marked = setIn(setExistingFields(row), statePath, value)
      return countPath ? setIn(marked, countPath, total) : marked
    }
    patchRow(this.rows, this.key, setMark, isUnconfirmed)
    if (subject) mountedLists.patchRecord(subject, setExistingFields, isUnconfirmed, this.rows.getItem(this.key))
  }
}
