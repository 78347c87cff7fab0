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
   * State of the old list's end. "open": newer messages may be missing, and are loaded next. "whole": the list ends
   * with the newest message. "unknown": the list can't be continued, so newer messages appear only when `latest`
   * replaces it.
   */
  private oldEnd: 'open' | 'whole' | 'unknown' = 'open'
  /**
   * Number of rows at the end of the old list that may have been revoked while the app was disconnected. The next page
   * is requested from the message before them, to check.
   */
  private uncheckedRowCount = 0
  /**
   * The newest messages: those posted since the connection was opened, and the last one before them. They may be
   * missing in the list while earlier messages are still loading.
   */
  private newestMessages = emptyMessageList
  /** Whether the list has ever been complete, even if that was before a reconnect. */
  private hasBeenComplete = false

  constructor(private options: MessageListOptions) {}

  /** The messages that the screen shows. */
  get list() {
    return this.old ?? this.latest
  }

  /** Whether the list is complete, up to the newest message. */
  get isComplete() {
    return this.old ? this.oldEnd === 'whole' : !countUnloadedMessages(this.latest)
  }

  /**
   * The newest messages, so that the screen can show them while the earlier ones are still loading. Undefined once the
   * list has been complete.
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
    // A list that starts with the newest message can't be continued at its end: new messages belong at its start.
    this.oldEnd = this.options.isNewestFirst ? 'unknown' : 'open'
    this.uncheckedRowCount = 1
    // If the room was empty before, `last` has to provide the newest messages again, as on the first visit.
    this.hasBeenComplete &&= this.old !== undefined
    this.latest = this.newestMessages = emptyMessageList
  }

  /**
   * Returns which page to request next so that the list gets this many rows: the id of the message before the page, and
   * the number of missing messages, which is 0 or less if no page is needed.
   */
  getNextPageRequest(rows: number) {
    const { old, latest, uncheckedRowCount } = this
    if (old && this.oldEnd === 'open') {
      const after = getLastMessageId(this.getCheckedRows(old))
      // If several rows are unchecked, request only as many: that's enough to see whether the message before them still
      // exists.
      const missing = uncheckedRowCount > 1 ? uncheckedRowCount : Math.max(uncheckedRowCount, rows - old.data.size)
      if (after !== undefined && missing > 0) return { after, missing }
    }
    // While the old list is shown, always load more: `latest` has to reach its end to replace it.
    const missing = Math.max(rows - latest.data.size, old ? 1 : 0)
    return { after: getLastMessageId(latest), missing: Math.min(missing, countUnloadedMessages(latest)) }
  }

  /**
   * Called when the server rejects a page request. Returns whether there is another page to request: if the old list
   * can't be continued, `latest` still can.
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
    // Otherwise the message before the page has been revoked since the request. Ignore the page: it's unclear where it
    // starts.

    const { old, latest } = this
    if (old) {
      const end = getLastMessageId(old)
      // If the old list now ends with the newest message, the next new messages can be appended to it directly.
      if (end !== undefined && end === getLastMessageId(this.newestMessages)) this.oldEnd = 'whole'
      // If the last message of the old list may have been revoked, `latest` may never contain it: compare the lengths
      // instead.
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
    const ids: unknown[] = page.message?.data.map((item) => item[options.idField]) ?? []
    // The server has sent the first page, because the message before the requested page was revoked. Try again from a
    // much earlier message: going back one by one could take a request for each revoked message.
    if (ids.length && ids[0] === latest.data.find(isExistingMessage)?.get('key')) {
      // If the page overlaps with the end of `latest`, append the rest there, so that it isn't loaded twice.
      if (ids.includes(getLastMessageId(latest)))
        this.latest = { ...latest, data: applyEventToList(latest, page, options).data }
      this.uncheckedRowCount = this.uncheckedRowCount * 4 || 1
      return
    }
    const certain = this.getCheckedRows(old)
    const next = applyEventToList(certain, page, options)
    const last = getLastMessageId(next)
    const isEnd = next.data.size === certain.data.size || last === getLastMessageId(this.newestMessages)
    if (isEnd) this.oldEnd = 'whole'
    // Old messages that are missing in the page have been revoked. The ones after the page's last message aren't
    // checked yet, so keep showing them. If that last message is new, there are none after it.
    const index = old.data.findIndex((row) => row.get('key') === last)
    const rest = isEnd || index < 0 ? old.data.clear() : old.data.skip(index + 1)
    this.uncheckedRowCount = rest.size
    this.old = { ...next, data: next.data.concat(rest) }
  }
}
