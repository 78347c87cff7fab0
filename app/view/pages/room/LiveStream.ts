import { ApiErrorCode } from '@/core/errors/apiErrorCode'
import { type ApiResponse, http } from '@/core/http/http'
import { loginClientModel } from '@/core/session/loginClientModel'
import { message } from '@/core/util/message'
import { readJson } from '@/core/util/readJson'
import { LiveMessages } from './LiveMessages'
import { LiveSocket } from './LiveSocket'
import { type GivenCommand, isDone, isToldBy, type ListKind, type LiveCommand, type LiveEvent } from './messageList'

const PAGE = 10
/** So many at the most, before anybody knows how fast they come. */
const FIRST_PAGE = 50
/** A page shall take so long: what is said meanwhile comes after it. */
const PAGE_TIME = 2000
/** Nobody waits longer until a message has changed. */
const LONGEST_TIME = 20_000
/** A post that got no answer so often will get none. */
const TRIES = 3

const NO_CONNECTION = '连接已断开，正在重新连接'

/** A command that the list does not show yet. */
interface Pending extends GivenCommand {
  /**
   * "waiting" for a line that lives: a dead one may bring it much later, beside a second try. "lost": its connection is
   * gone, and only the list will tell whether the service has got it.
   */
  state: 'waiting' | 'sent' | 'lost'
  /** How often it has been sent. */
  tries: number
  answer(isDone: boolean): void
}

/** The messages of a live room as they come over its socket. What the user does shows when the service tells it back. */
export class LiveStream {
  private messages: LiveMessages
  /** False until the service has sent something. */
  isReady = false
  /** The connection has broken, and no other one has told anything yet. */
  hasFailed = false
  /** The connection has told nothing yet. */
  private isNew = true
  /** How often it has begun to connect since the service told something. */
  private attempts = 0
  /** So many rows are to be loaded. */
  private wanted = 0
  /** The last page that was asked for: so many rows `after` this message. */
  private page = { after: undefined as unknown, size: 0, askedAt: 0, isUnderway: true }
  /** So many rows come in `PAGE_TIME`. */
  private longestPage = FIRST_PAGE
  /** The id of the newest message that the service has told of. */
  newest = 0
  private pending: Pending[] = []
  /** The changes, by their texts, that may or may not have arrived. Each with the newest message at its time. */
  private doubts = new Map<string, number>()
  /** Who waits for a sign of life. */
  private waiting: (() => void)[] = []
  private socket?: LiveSocket
  private isClosed = false
  private hasEnded = false

  constructor(
    private path: string,
    private kind: ListKind,
    private onEvent: (event: LiveEvent) => void,
    /** Called whenever another attempt to connect has failed, and when one succeeds after that. */
    private onLine = (_isBroken: boolean) => {},
  ) {
    this.messages = new LiveMessages(kind)
  }

  /** What the screen shows. */
  get list() {
    return this.messages.list
  }

  /** The last messages, until the list reaches them for the first time. */
  get last() {
    return this.messages.last
  }

  /** Connects now, unless it is connected. Somebody looks at it. */
  open() {
    if (this.hasEnded) return
    this.isClosed = false
    if (!this.isReady) this.hasFailed = false
    if (this.socket) return this.socket.hurry()
    this.socket = new LiveSocket(() => http.getHost().replace(/^http/, 'ws') + this.path, {
      onConnect: () => this.begin(),
      onText: (text) => this.read(text),
      onFail: () => {
        this.hasFailed = true
        this.onEvent({})
        this.onLine(true)
        this.findHost()
      },
    })
  }

  /** In a room nothing else may ask the service for hours, and notice that another host serves by now. */
  private async findHost() {
    const host = http.getHost()
    await http._checkApi()
    if (http.getHost() !== host) this.socket?.hurry()
  }

  /** Nobody looks at it any longer. What is on its way still settles, so that no text comes back that has arrived. */
  close() {
    this.isClosed = true
    if (this.pending.length) return
    this.page.isUnderway = false
    this.socket?.close()
    this.socket = undefined
  }

  /** Its user has left: nothing more is sent, and it never opens again. */
  end() {
    this.hasEnded = true
    for (const { answer } of this.pending.splice(0)) answer(false)
    this.close()
  }

  /** Takes a new connection. Settles once the service has told something over it. */
  renew() {
    this.socket?.reconnect()
    return new Promise<void>((resolve) => this.waiting.push(resolve))
  }

  /** Gives false when there is no connection: the user then reads it, and nothing is sent later. */
  send(command: object) {
    const isSent = this.transmit(command)
    if (!isSent) message(NO_CONNECTION)
    return isSent
  }

  /**
   * Posts, inserts, changes or revokes a message as soon as there is a connection. Gives true when the list shows it,
   * and false after a refusal.
   *
   * Who posts may do something else meanwhile: a post waits for the line, and goes again when it was lost. For a change
   * the user waits, so it fails then, or after `LONGEST_TIME`, and the same one given again is a second try. A second
   * try of a post says what was the newest message before the first one.
   */
  write(command: LiveCommand, newest?: number) {
    if (this.hasEnded) return Promise.resolve(false)
    const name = JSON.stringify(command)
    const since = newest ?? this.doubts.get(name)
    this.doubts.delete(name)
    return new Promise<boolean>((answer) => {
      const clientId = new loginClientModel().get().get('clientId')
      // The first try may have arrived after all.
      const state = since === undefined ? 'waiting' : 'lost'
      const pending: Pending = { command, clientId, newest: since ?? this.newest, state, tries: 0, answer }
      this.pending.push(pending)
      this.open()
      this.socket?.probe(() => this.settle())
      // A new message stands at the end, which may not be loaded yet.
      if (!command.operate) return this.loadAll()
      setTimeout(() => {
        if (!this.pending.includes(pending)) return
        this.giveUp(pending, pending.state === 'waiting' ? NO_CONNECTION : '还不知道是否发送成功，请稍后重试')
      }, LONGEST_TIME)
    })
  }

  /** Mutes a student, or ends that. */
  forbid(clientId: number) {
    return this.send({ operate: 'forbid', id: clientId })
  }

  /** Loads the next page, after a break as soon as there is a connection. */
  loadMore() {
    this.load(this.list.data.size + PAGE)
  }

  /** Loads everything, up to the newest message. */
  loadAll() {
    this.load(Number.POSITIVE_INFINITY)
  }

  /** Changes the list as if the service had told it. */
  apply(event: LiveEvent) {
    this.messages.apply(event, this.page.after)
    // Who has read everything goes on doing so.
    this.load(this.messages.isWhole ? Number.POSITIVE_INFINITY : 0)
    this.onEvent(event)
  }

  /** The service begins each connection with the first messages, unasked. */
  private begin() {
    // Nobody knows how fast this line is. On the former one a page may have been too long.
    this.longestPage = this.page.isUnderway && !this.isNew ? PAGE : FIRST_PAGE
    this.attempts++
    this.isNew = true
    this.page = { ...this.page, isUnderway: true }
    for (const pending of this.pending) if (pending.state === 'sent') pending.state = 'lost'
  }

  private read(text: string) {
    const frame = readJson<ApiResponse<LiveEvent>>(text)
    if (!frame) return
    // This connection is no longer the user's. The service will say so to the next one, or take the user back.
    if (frame.code === ApiErrorCode.LOGIN_REQUIRED) return this.socket?.reconnect()
    if (frame.code !== 0) {
      message(frame.msg)
      const refused = this.pending.find(({ state }) => state === 'sent')
      if (refused) this.answer(refused, false)
      // Then it was the page.
      else {
        this.page.isUnderway = this.isNew
        if (this.messages.refuse()) this.load(0)
      }
      return
    }
    const { data: event } = frame
    const isPage = event.operate === 'turnpage'
    if (this.isNew) {
      this.messages.begin()
      if (this.attempts > 1) this.onLine(false)
      this.attempts = 0
    }
    if (this.isNew || isPage) this.page.isUnderway = false
    // The last page may be almost empty, and tells nothing about the line.
    const { size, askedAt } = this.page
    if (isPage && event.message?.data.length === size) {
      const time = Math.max(1, performance.now() - askedAt)
      this.longestPage = Math.max(PAGE, Math.round((size * PAGE_TIME) / time))
    }
    this.isNew = false
    this.isReady = true
    this.hasFailed = false
    for (const goOn of this.waiting.splice(0)) goOn()
    const told = [event.lastMessage, ...(event.message?.data ?? [])]
    this.newest = Math.max(this.newest, ...told.map((item) => item?.[this.kind.id] ?? 0))
    for (const pending of this.pending) if (pending.state === 'sent') pending.isTold ||= isToldBy(event, pending)
    this.apply(event)
    this.settle()
  }

  /** Goes on with what was to be done. */
  private settle() {
    const isWhole = !this.isNew && this.messages.isWhole
    for (const pending of this.pending) {
      const isPost = !pending.command.operate
      if (pending.state === 'waiting') this.deliver(pending)
      else if (this.hasArrived(pending)) this.answer(pending, true)
      // A lost post may still come until the list is whole, and a lost change until all of it has loaded.
      else if (pending.state === 'lost' && (isPost ? isWhole : !this.page.isUnderway)) {
        if (pending.tries < (isPost ? TRIES : 1)) this.deliver(pending)
        else this.giveUp(pending, '没有发送成功，请重试')
      }
    }
  }

  /** The service tells of a change also when the list doesn't reach the message. After a break only the list can tell. */
  private hasArrived(pending: Pending) {
    const { operate } = pending.command
    if (operate && pending.state === 'sent') return pending.isTold && pending.isRead
    // What the list lacks may still be on its way.
    return (operate !== 'revoke' || !this.page.isUnderway) && isDone(this.messages.told, pending)
  }

  private deliver(pending: Pending) {
    if (!this.transmit(pending.command)) return
    pending.newest = this.newest
    pending.state = 'sent'
    pending.tries++
    pending.isRead = false
    // The service tells of it before it answers this.
    this.socket?.probe(() => {
      pending.isRead = true
      this.settle()
    })
    this.socket?.expect(() => this.pending.includes(pending))
  }

  private answer(pending: Pending, hasArrived: boolean) {
    this.pending = this.pending.filter((other) => other !== pending)
    pending.answer(hasArrived)
    if (this.isClosed) this.close()
  }

  private giveUp(pending: Pending, reason: string) {
    const { command, newest } = pending
    if (command.operate) this.doubts.set(JSON.stringify(command), newest)
    message(reason)
    this.answer(pending, false)
  }

  private transmit(command: object) {
    return this.socket?.send(JSON.stringify(command)) ?? false
  }

  private load(rows: number) {
    this.wanted = Math.max(this.wanted, rows, this.list.data.size)
    const { after, missing } = this.messages.next(this.wanted)
    if (this.page.isUnderway || missing <= 0) return
    const size = Math.min(Math.max(PAGE, missing), this.longestPage)
    const isUnderway = this.transmit({ operate: 'turnpage', id: after, pageSize: size })
    const page = { after, size, askedAt: performance.now(), isUnderway }
    this.page = page
    this.socket?.expect(() => page.isUnderway)
  }
}
