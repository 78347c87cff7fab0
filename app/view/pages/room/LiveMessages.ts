import {
  countMissing,
  foldEvent,
  isMessage,
  type ListKind,
  type LiveEvent,
  type MessageList,
  noMessages,
} from './messageList'

const lastId = ({ data }: MessageList) => data.findLast(isMessage)?.get('key')

/**
 * What is known of a room's messages. Each connection tells them anew, from the first one on. After a break the old list
 * first goes on where it ended, so that the newest ones are there soon. Only then do all of them load again, since some
 * may have been changed meanwhile.
 */
export class LiveMessages {
  /** What the present connection has told. */
  private latest = noMessages
  /** What the former ones have told. It is shown until `latest` reaches as far. */
  private old?: MessageList
  /** How the old list ends: something may be missing, nothing is, or nobody can tell before `latest` is there. */
  private oldEnd: 'open' | 'whole' | 'unknown' = 'open'
  /** What has been said over the present connection, and the message before that. The list may not reach them yet. */
  private tail = noMessages
  /** The list has been whole, if only before a break. */
  private hasCaughtUp = false

  constructor(private kind: ListKind) {}

  /** What the screen shows. */
  get list() {
    return this.old ?? this.latest
  }

  /** The list has the newest message, and all before it. */
  get isWhole() {
    return this.old ? this.oldEnd === 'whole' : !countMissing(this.latest)
  }

  /** The last messages, until the list reaches them for the first time. */
  get last() {
    return this.hasCaughtUp || this.tail.data.isEmpty() ? undefined : this.tail.data
  }

  /** The list, and the last messages in any case. */
  get told(): MessageList {
    return { ...this.list, data: this.list.data.concat(this.tail.data) }
  }

  /** A new connection begins to tell. */
  begin() {
    this.old = this.list.data.some(isMessage) ? this.list : undefined
    // Where the newest message comes first, nothing new follows the last one.
    this.oldEnd = this.kind.isNewestFirst ? 'unknown' : 'open'
    // Who has waited for the first message sees the newest one first, as on a first visit.
    this.hasCaughtUp &&= this.old !== undefined
    this.latest = this.tail = noMessages
  }

  /** Which message the next page is to follow, and how many are missing until there are so many rows. */
  next(rows: number) {
    const { old, latest } = this
    if (old && this.oldEnd === 'open' && rows > old.data.size) {
      return { after: lastId(old), missing: rows - old.data.size }
    }
    return { after: lastId(latest), missing: Math.min(rows - latest.data.size, countMissing(latest)) }
  }

  /** The service refuses a page. Gives whether there is another one to ask for: the old list can wait for `latest`. */
  refuse() {
    const canWait = this.old !== undefined && this.oldEnd === 'open'
    if (canWait) this.oldEnd = 'unknown'
    return canWait
  }

  /** Changes the list as the event tells. A page belongs to the list that ends with the message which it was to follow. */
  apply(event: LiveEvent, after: unknown) {
    if (event.operate !== 'turnpage' || after === lastId(this.latest)) this.fold(event)
    else if (this.old && after === lastId(this.old)) this.goOn(this.old, event)
    // Otherwise that message has been revoked: nobody knows where the page begins.

    // Once the old list ends with the newest message, what is said next can stand there at once.
    const newest = lastId(this.tail)
    if (this.old && newest !== undefined && lastId(this.old) === newest) this.oldEnd = 'whole'
    this.hasCaughtUp ||= this.isWhole
  }

  private fold(event: LiveEvent) {
    const { operate, lastMessage } = event
    /** It is about messages that stand already. */
    const isChange = !event.message || operate === 'insertMsg'
    const end = { operate: 'turnpage', message: { count: 0, data: lastMessage ? [lastMessage] : [] } }
    this.latest = foldEvent(this.latest, event, this.kind)
    if (isChange) this.tail = foldEvent(this.tail, event, this.kind)
    else if (operate !== 'turnpage') this.tail = foldEvent(this.tail, end, this.kind)

    const { old, latest, oldEnd } = this
    if (!old) return
    const isLongEnough = oldEnd !== 'whole' && latest.data.size >= old.data.size
    if (isLongEnough || !countMissing(latest)) this.old = undefined
    // What happens while the rest loads anew shows in the old list, too.
    else if (isChange) this.old = foldEvent(old, event, this.kind)
    else if (oldEnd === 'whole') this.old = foldEvent(old, end, this.kind)
  }

  /** Adds a page at the end of the old list. An empty one tells that nothing is missing there. */
  private goOn(old: MessageList, page: LiveEvent) {
    const sent = page.message?.data.length ?? 0
    const next = foldEvent(old, page, this.kind)
    if (!sent) this.oldEnd = 'whole'
    // Some stand already: the last message was revoked during the break, and the service has begun with the first one.
    const isAnew = next.data.size < old.data.size + sent
    this.old = isAnew ? { ...old, data: old.data.filter((row) => row.get('key') !== lastId(old)) } : next
  }
}
