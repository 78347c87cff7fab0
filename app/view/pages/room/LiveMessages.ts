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
 * The loaded messages of a live room, from the first one on.
 *
 * After a reconnect, the list stays on the screen. The messages that it lacks at its end are loaded first, so that the
 * user sees them soon. Then all messages are loaded again, because old ones may have been changed or revoked while the
 * app was disconnected.
 */
export class LiveMessages {
  /** The messages that the screen shows. */
  list = emptyMessageList
  /** The messages that have been loaded again since a reconnect. Replaces `list` when it's as long, or complete. */
  private reloadedList?: MessageList
  /**
   * The last message of the room when the connection was opened, and all messages posted since. Undefined once `list`
   * has contained all messages.
   */
  private newestMessages?: MessageList = emptyMessageList

  constructor(private options: MessageListOptions) {}

  /**
   * The newest messages, which the screen can show while earlier ones are still loading. Undefined once all messages
   * have been loaded.
   */
  get last() {
    return this.newestMessages?.data
  }

  /** Called with the first messages of the room, which the server sends for each new connection. */
  handleFirstPage(event: LiveEvent) {
    // Start again with the last message: some may have been missed since the previous connection. An empty list counts
    // as complete, but there may be many messages by now.
    if (this.newestMessages || this.list.data.isEmpty()) this.newestMessages = emptyMessageList
    this.list = { ...this.list, count: event.message?.count ?? 0 }
    this.reloadedList = emptyMessageList
    this.apply({ ...event, operate: 'turnpage' })
  }

  /** Applies an event. If it's a page, `after` is the id of the message before it. */
  apply(event: LiveEvent, after?: unknown) {
    // Ignore a page if the message before it has been revoked since the request: its position in the list is unknown.
    const applyTo = (list: MessageList) =>
      event.operate === 'turnpage' && after !== getLastMessageId(list)
        ? list
        : applyEventToList(list, event, this.options)
    this.list = applyTo(this.list)
    this.reloadedList &&= applyTo(this.reloadedList)
    // Events without messages change or revoke one.
    const lastMessage = { count: 0, data: event.lastMessage && [event.lastMessage] }
    const newestEvent = event.message ? { message: lastMessage } : event
    this.newestMessages &&= applyEventToList(this.newestMessages, newestEvent, this.options)

    const { list, reloadedList } = this
    if (reloadedList && (reloadedList.data.size >= list.data.size || !countUnloadedMessages(reloadedList))) {
      this.list = reloadedList
      this.reloadedList = undefined
    }
    if (!countUnloadedMessages(this.list)) this.newestMessages = undefined
  }

  /**
   * Returns the next page to request, as the id of the message before it, or undefined if none is needed. Until the
   * whole lecture has been loaded once, the list only needs `rowCount` rows.
   */
  getNextPage(rowCount: number) {
    const { list, reloadedList, newestMessages } = this
    const isListShort = countUnloadedMessages(list) > 0 && (!newestMessages || list.data.size < rowCount)
    const next = isListShort ? list : reloadedList
    return next && { after: getLastMessageId(next) }
  }

  /** Called when the server rejects the request for a page. Doesn't request it again before the next event. */
  handleRejectedPage(after: unknown) {
    if (after === getLastMessageId(this.list)) this.list = { ...this.list, count: 0 }
    else this.reloadedList = undefined
  }
}
