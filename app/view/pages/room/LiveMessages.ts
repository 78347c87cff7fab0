import {
  applyEventToList,
  countUnloadedMessages,
  emptyMessageList,
  isExistingMessage,
  type LiveEvent,
  type MessageList,
  type MessageListOptions,
} from './messageList'

const getLastMessageId = ({ data }: MessageList) => data.findLast(isExistingMessage)?.get('key')

/**
 * The loaded messages of a live room. The server sends them again for each new connection, from the first one on.
 *
 * After a reconnect, the old list stays on the screen. New messages are appended to it first, so that the user sees
 * them soon. Then all messages are loaded again, because old ones may have been changed or revoked while the app was
 * disconnected.
 */
export class LiveMessages {
  /** Messages that were loaded over the current connection, from the first one on. */
  private latest = emptyMessageList
  /** The list from earlier connections. It's shown until `latest` is as long; undefined after that. */
  private old?: MessageList
  /**
   * Whether the old list lacks newer messages:
   * - "open": maybe. The next page is appended to the list.
   * - "whole": no, the list ends with the newest message.
   * - "unknown": maybe, but they can't be appended. They appear when `latest` replaces the old list.
   */
  private oldEnd: 'open' | 'whole' | 'unknown' = 'open'
  /**
   * Number of rows at the end of the old list that the next page contains again. They may have been revoked while the
   * app was disconnected, and the server can only continue the list after a message that still exists.
   */
  private uncheckedRowCount = 0
  /**
   * The last message of the room when the connection was opened, and all messages posted since. The list doesn't
   * contain them yet while it's still loading earlier ones.
   */
  private newestMessages = emptyMessageList
  /** Whether the list has ever contained all messages, even if that was before a reconnect. */
  private hasBeenComplete = false

  constructor(private options: MessageListOptions) {}

  /** The messages that the screen shows. */
  get list() {
    return this.old ?? this.latest
  }

  /** Whether the list on the screen contains all messages, up to the newest one. */
  get isComplete() {
    return this.old ? this.oldEnd === 'whole' : !countUnloadedMessages(this.latest)
  }

  /**
   * The newest messages, which the screen can show while earlier ones are still loading. Undefined once all messages
   * have been loaded.
   */
  get last() {
    return this.hasBeenComplete || this.newestMessages.data.isEmpty() ? undefined : this.newestMessages.data
  }

  /** The list, followed by the newest messages. The messages between them may not be loaded yet. */
  get knownMessages(): MessageList {
    return { ...this.list, data: this.list.data.concat(this.newestMessages.data) }
  }

  /** Called when the first messages of a new connection arrive. */
  handleNewConnection() {
    this.old = this.list.data.some(isExistingMessage) ? this.list : undefined
    // If the list starts with the newest message, messages that were posted in the meantime belong at its start, but
    // pages can only be added at its end.
    this.oldEnd = this.options.isNewestFirst ? 'unknown' : 'open'
    this.uncheckedRowCount = 1
    // An empty list counts as complete, but there may be many messages by now. Let `last` return the newest ones again
    // until all are loaded.
    this.hasBeenComplete &&= this.old !== undefined
    this.latest = this.newestMessages = emptyMessageList
  }

  /**
   * Returns which page to request next so that the list gets this many rows: the id of the message before the page, and
   * the number of missing messages, which is 0 or less if no page is needed.
   */
  getNextPageRequest(rowCount: number) {
    const { old, latest, uncheckedRowCount } = this
    if (old && this.oldEnd === 'open') {
      const after = getLastMessageId(this.getCheckedRows(old))
      // If several rows are unchecked, don't request any others yet: if the message before the unchecked rows has been
      // revoked, too, the server only sends the first page.
      const missing = uncheckedRowCount > 1 ? uncheckedRowCount : Math.max(uncheckedRowCount, rowCount - old.data.size)
      if (after !== undefined && missing > 0) return { after, missing }
    }
    // While the old list is shown, always load more into `latest`, until it's long enough to replace the old list.
    const missing = Math.max(rowCount - latest.data.size, old ? 1 : 0)
    return { after: getLastMessageId(latest), missing: Math.min(missing, countUnloadedMessages(latest)) }
  }

  /**
   * Called when the server rejects a page request. Returns true if the page was meant for the old list, so that the
   * caller requests a page for `latest` instead.
   */
  handleRejectedPage() {
    const isOpen = this.old !== undefined && this.oldEnd === 'open'
    if (isOpen) this.oldEnd = 'unknown'
    return isOpen
  }

  /**
   * Applies an event to the lists. If the event is a page, `after` is the id of the message before it, which shows
   * whether the page continues `latest` or the old list.
   */
  apply(event: LiveEvent, after: unknown) {
    if (event.operate !== 'turnpage' || after === getLastMessageId(this.latest)) this.applyToLists(event)
    else if (this.old && after === getLastMessageId(this.getCheckedRows(this.old)))
      this.continueOldList(this.old, event)
    // Ignore any other page: the message that it should follow was revoked, so its position in the list is unknown.

    const { old, latest } = this
    if (old) {
      const end = getLastMessageId(old)
      // If the old list now ends with the newest message, the next new messages can be appended to it directly.
      if (end !== undefined && end === getLastMessageId(this.newestMessages)) this.oldEnd = 'whole'
      // Replace the old list as soon as `latest` contains the old list's last message or, if that message may have been
      // revoked, as soon as `latest` is as long as the old list.
      const isUnknown = this.oldEnd === 'unknown' || this.uncheckedRowCount >= old.data.size
      const isLongEnough = isUnknown && latest.data.size >= old.data.size
      const reachesEnd = isLongEnough || latest.data.some((row) => row.get('key') === end)
      if (reachesEnd || !countUnloadedMessages(latest)) this.old = undefined
    }
    this.hasBeenComplete ||= this.isComplete
  }

  private applyToLists(event: LiveEvent) {
    const { operate, message, lastMessage } = event
    this.latest = applyEventToList(this.latest, event, this.options)
    if (operate === 'turnpage') return

    /** Whether the event changes existing messages or inserts one before them, so that nothing is added at the end. */
    const isChange = !message || operate === 'insertMsg'
    const lastMessageEvent = { operate: 'turnpage', message: { count: 0, data: lastMessage ? [lastMessage] : [] } }
    const applyAtEnd = (list: MessageList) => applyEventToList(list, isChange ? event : lastMessageEvent, this.options)
    this.newestMessages = applyAtEnd(this.newestMessages)
    // The old list is still on the screen, so apply changes to it, too. Append new messages only if it's complete.
    if (this.old && (isChange || this.oldEnd === 'whole')) this.old = applyAtEnd(this.old)
  }

  /** Returns the old list without the rows at its end that may have been revoked. */
  private getCheckedRows(old: MessageList): MessageList {
    return { ...old, data: old.data.skipLast(this.uncheckedRowCount) }
  }

  /** Adds a page to the end of the old list. If the page contains nothing new, the old list is complete. */
  private continueOldList(old: MessageList, page: LiveEvent) {
    const { latest, options } = this
    const ids: unknown[] = page.message?.data?.map((item) => item[options.idField]) ?? []
    // The request contains the id of the last loaded message. If that message was revoked, the server sends the first
    // page. Then request the page after a much earlier message: going back one by one could take a request for each
    // revoked message.
    if (ids.length && ids[0] === latest.data.find(isExistingMessage)?.get('key')) {
      // If this first page contains more messages than `latest`, append them there, so that they aren't loaded twice.
      if (ids.includes(getLastMessageId(latest)))
        this.latest = { ...latest, data: applyEventToList(latest, page, options).data }
      this.uncheckedRowCount = this.uncheckedRowCount * 4 || 1
      return
    }
    const checkedList = this.getCheckedRows(old)
    const next = applyEventToList(checkedList, page, options)
    const last = getLastMessageId(next)
    const isEnd = next.data.size === checkedList.data.size || last === getLastMessageId(this.newestMessages)
    if (isEnd) this.oldEnd = 'whole'
    // The page replaces the unchecked messages that it covers. Keep the ones after its last message: they are still
    // unchecked.
    const index = old.data.findIndex((row) => row.get('key') === last)
    const rest = isEnd || index < 0 ? old.data.clear() : old.data.skip(index + 1)
    this.uncheckedRowCount = rest.size
    this.old = { ...next, data: next.data.concat(rest) }
  }
}
