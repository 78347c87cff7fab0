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
  /** So many rows at its end may have been revoked during the break. The next page follows the message before them. */
  private doubted = 0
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
    this.doubted = 1
    // Who has waited for the first message sees the newest one first, as on a first visit.
    this.hasCaughtUp &&= this.old !== undefined
    this.latest = this.tail = noMessages
  }

  /** Which message the next page is to follow, and how many are missing until there are so many rows. */
  next(rows: number) {
    const { old, latest, doubted } = this
    if (old && this.oldEnd === 'open') {
      const after = lastId(this.getCertain(old))
      // A short page is enough to tell whether that message still stands.
      const missing = doubted > 1 ? doubted : Math.max(doubted, rows - old.data.size)
      if (after !== undefined && missing > 0) return { after, missing }
    }
    // It also has to reach the end of the old list.
    const missing = Math.max(rows - latest.data.size, old ? 1 : 0)
    return { after: lastId(latest), missing: Math.min(missing, countMissing(latest)) }
  }

  /** The service refuses a page. Gives whether there is another one to ask for: the old list can wait for `latest`. */
  refuse() {
    const isOpen = this.old !== undefined && this.oldEnd === 'open'
    if (isOpen) this.oldEnd = 'unknown'
    return isOpen
  }

  /** Changes the list as the event tells. A page belongs to the list that ends with the message which it was to follow. */
  apply(event: LiveEvent, after: unknown) {
    if (event.operate !== 'turnpage' || after === lastId(this.latest)) this.fold(event)
    else if (this.old && after === lastId(this.getCertain(this.old))) this.goOn(this.old, event)
    // Otherwise that message has been revoked: nobody knows where the page begins.

    const { old, latest } = this
    if (old) {
      const end = lastId(old)
      // Once the old list ends with the newest message, what is said next can stand there at once.
      if (end !== undefined && end === lastId(this.tail)) this.oldEnd = 'whole'
      // Where nobody knows whether that message still stands, the length has to do.
      const isUnknown = this.oldEnd === 'unknown' || this.doubted >= old.data.size
      const isLongEnough = isUnknown && latest.data.size >= old.data.size
      const reachesEnd = isLongEnough || latest.data.some((row) => row.get('key') === end)
      if (reachesEnd || !countMissing(latest)) this.old = undefined
    }
    this.hasCaughtUp ||= this.isWhole
  }

  private fold(event: LiveEvent) {
    const { operate, message, lastMessage } = event
    this.latest = foldEvent(this.latest, event, this.kind)
    if (operate === 'turnpage') return

    /** It is about messages that stand already. */
    const isChange = !message || operate === 'insertMsg'
    const end = { operate: 'turnpage', message: { count: 0, data: lastMessage ? [lastMessage] : [] } }
    const follow = (list: MessageList) => foldEvent(list, isChange ? event : end, this.kind)
    this.tail = follow(this.tail)
    // What happens while the rest loads anew shows in the old list, too.
    if (this.old && (isChange || this.oldEnd === 'whole')) this.old = follow(this.old)
  }

  /** The old list without those that may have been revoked. */
  private getCertain(old: MessageList): MessageList {
    return { ...old, data: old.data.skipLast(this.doubted) }
  }

  /** Puts a page where it belongs in the old list. One without anything new tells that nothing is missing there. */
  private goOn(old: MessageList, page: LiveEvent) {
    const { latest, kind } = this
    const ids: unknown[] = page.message?.data.map((item) => item[kind.id]) ?? []
    // The service doesn't know the message any more, and has begun with the first one. The next try is much further up,
    // or it would take a page for each one that is gone.
    if (ids.length && ids[0] === latest.data.find(isMessage)?.get('key')) {
      // All may be new: what comes behind `latest` need not come twice.
      if (ids.includes(lastId(latest))) this.latest = { ...latest, data: foldEvent(latest, page, kind).data }
      this.doubted = this.doubted * 4 || 1
      return
    }
    const certain = this.getCertain(old)
    const next = foldEvent(certain, page, kind)
    const last = lastId(next)
    const isEnd = next.data.size === certain.data.size || last === lastId(this.tail)
    if (isEnd) this.oldEnd = 'whole'
    // What the page has left out is gone. Nobody knows yet about the messages that stood behind its last one, so they stay
    // in sight. Behind a new one nothing stood.
    const index = old.data.findIndex((row) => row.get('key') === last)
    const rest = isEnd || index < 0 ? old.data.clear() : old.data.skip(index + 1)
    this.doubted = rest.size
    this.old = { ...next, data: next.data.concat(rest) }
  }
}
