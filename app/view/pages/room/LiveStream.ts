import { ApiErrorCode } from '@/core/errors/apiErrorCode'
import { type ApiResponse, http } from '@/core/http/http'
import { loginClientModel } from '@/core/session/loginClientModel'
import { message } from '@/core/util/message'
import { readJson } from '@/core/util/readJson'
import { LiveSocket } from './LiveSocket'
import {
  countMissing,
  foldEvent,
  type GivenCommand,
  isDone,
  isMessage,
  type ListKind,
  type LiveCommand,
  type LiveEvent,
  type LiveRow,
  noMessages,
  toRow,
} from './messageList'

const PAGE = 10
/** What is not answered by then has probably been lost. */
const ANSWER_TIME = 10_000
/** Nobody waits longer for a command. */
const LONGEST_TIME = 20_000

const NO_CONNECTION = '连接已断开，正在重新连接'

/** A command that the list does not show yet. */
interface Pending extends GivenCommand {
  /** "lost": its connection is gone, and only the list will tell whether the service has got it. */
  state: 'waiting' | 'sent' | 'lost'
  answer(isDone: boolean): void
}

/** The messages of a live room as they come over its socket. What the user does shows when the service tells it back. */
export class LiveStream {
  /** What the screen shows. */
  list = noMessages
  /** The newest message, until the list reaches it for the first time. */
  last?: LiveRow
  private hasCaughtUp = false
  /** False until the service has sent something. */
  isReady = false
  /** There is no connection, and won't be for a while. */
  hasFailed = false
  /** How often that has happened. */
  failures = 0
  /** What the present connection has told. After a break it grows anew, while the screen keeps the old list. */
  private latest = noMessages
  /** The connection has told nothing yet. */
  private isNew = true
  /** So many rows are to be loaded. */
  private wanted = 0
  /** The last page that was asked for: the one `after` this message. */
  private page: { after?: unknown; isUnderway: boolean } = { isUnderway: true }
  /** The id of the newest message that the service has told of. */
  newest = 0
  private pending: Pending[] = []
  /** The commands, by their texts, that may or may not have arrived. */
  private doubts = new Map<string, GivenCommand>()
  private socket?: LiveSocket
  private isClosed = false
  private hasEnded = false

  constructor(
    private path: string,
    private kind: ListKind,
    private onEvent: (event: LiveEvent) => void,
  ) {}

  /** Connects now, unless it is connected. Somebody looks at it. */
  open() {
    if (this.hasEnded) return
    this.isClosed = false
    if (this.socket) return this.socket.hurry()
    this.socket = new LiveSocket(() => http.getHost().replace(/^http/, 'ws') + this.path, {
      onConnect: () => this.begin(),
      onText: (text) => this.read(text),
      onFail: () => {
        this.hasFailed = true
        this.failures++
        this.onEvent({})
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

  /** Gives false when there is no connection: the user then reads it, and nothing is sent later. */
  send(command: object) {
    const isSent = this.transmit(command)
    if (!isSent) message(NO_CONNECTION)
    return isSent
  }

  /**
   * Posts, inserts, changes or revokes a message as soon as there is a connection. Gives true when the list shows it,
   * and false after a refusal, when it is lost or after `LONGEST_TIME`. The same command given again is a second try.
   */
  write(command: LiveCommand) {
    if (this.hasEnded) return Promise.resolve(false)
    const name = JSON.stringify(command)
    const doubt = this.doubts.get(name)
    this.doubts.delete(name)
    return new Promise<boolean>((answer) => {
      const clientId = new loginClientModel().get().get('clientId')
      const pending: Pending = { command, clientId, newest: this.newest, ...doubt, state: 'waiting', answer }
      this.pending.push(pending)
      this.open()
      // The first try may have arrived after all, which the list tells once it has loaded.
      if (!doubt) this.deliver(pending)
      // A new message stands at the end, which may not be loaded yet.
      if (!command.operate) this.loadAll()
      this.settle()
      setTimeout(() => {
        if (!this.pending.includes(pending)) return
        this.giveUp(pending, pending.state === 'waiting' ? NO_CONNECTION : '还不知道是否发送成功，请稍后重试')
      }, LONGEST_TIME)
    })
  }

  /** The command may have arrived: who gives it again sends it only if the list doesn't show it. */
  doubt({ command, clientId, newest }: GivenCommand) {
    this.doubts.set(JSON.stringify(command), { command, clientId, newest })
  }

  /** The user has given up what may have arrived: the same words are a new message from now on. */
  endDoubt(command: LiveCommand) {
    this.doubts.delete(JSON.stringify(command))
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
    this.latest = foldEvent(this.latest, event, this.kind)
    const isComplete = !countMissing(this.latest)
    this.hasCaughtUp ||= isComplete
    const isLastGone = event.operate === 'revoke' && event.id === this.last?.get('key')
    if (this.hasCaughtUp || isLastGone) this.last = undefined
    else if (event.lastMessage) this.last = toRow(event.lastMessage, this.kind)
    // Who has read everything goes on doing so.
    this.load(isComplete ? Number.POSITIVE_INFINITY : 0)
    if (isComplete || this.latest.data.size >= this.list.data.size) this.list = this.latest
    this.onEvent(event)
  }

  /** The service begins each connection with the first messages, unasked. */
  private begin() {
    this.hasFailed = false
    this.isNew = true
    this.page = { isUnderway: true }
    this.wanted = Math.max(this.wanted, this.list.data.size)
    for (const pending of this.pending) if (pending.state === 'sent') pending.state = 'lost'
  }

  private read(text: string) {
    const frame = readJson<ApiResponse<LiveEvent>>(text)
    if (!frame) return
    // This connection is no longer the user's. The service will say so to the next one, or take the user back.
    if (frame.code === ApiErrorCode.LOGIN_REQUIRED) return this.socket?.reconnect()
    if (frame.code !== 0) {
      // Perhaps it was the page that was refused.
      this.page.isUnderway = this.isNew
      message(frame.msg)
      const refused = this.pending.find(({ state }) => state === 'sent')
      if (refused) this.answer(refused, false)
      return
    }
    const { data: event } = frame
    const isPage = event.operate === 'turnpage'
    if (this.isNew) this.latest = noMessages
    if (this.isNew || isPage) this.page.isUnderway = false
    // The message that the page was to follow has been revoked: nobody knows where it begins.
    if (isPage && this.page.after !== this.lastId) return this.load(0)
    this.isNew = false
    this.isReady = true
    const told = [event.lastMessage, ...(event.message?.data ?? [])]
    this.newest = Math.max(this.newest, ...told.map((item) => item?.[this.kind.id] ?? 0))
    this.apply(event)
    this.settle()
  }

  /** Looks for what was to be done. What the list doesn't show may still come until it has loaded. */
  private settle() {
    const { last, latest, page } = this
    const told = { ...latest, data: last ? latest.data.push(last) : latest.data }
    for (const pending of this.pending) {
      const isPost = !pending.command.operate
      if ((isPost || !page.isUnderway) && isDone(told, pending)) this.answer(pending, true)
      else if (page.isUnderway) continue
      else if (pending.state === 'waiting') this.deliver(pending)
      else if (pending.state === 'lost') this.giveUp(pending, '没有发送成功，请重试')
    }
  }

  private deliver(pending: Pending) {
    if (!this.transmit(pending.command)) return
    pending.state = 'sent'
    this.expectAnswer(() => this.pending.includes(pending) && pending.state === 'sent')
  }

  private answer(pending: Pending, hasArrived: boolean) {
    this.pending = this.pending.filter((other) => other !== pending)
    pending.answer(hasArrived)
    if (this.isClosed) this.close()
  }

  private giveUp(pending: Pending, reason: string) {
    this.doubt(pending)
    message(reason)
    this.answer(pending, false)
  }

  private transmit(command: object) {
    return this.socket?.send(JSON.stringify(command)) ?? false
  }

  /** Takes a new connection when there is no answer in time, whatever else has come over this one. */
  private expectAnswer(isMissing: () => boolean) {
    setTimeout(() => {
      if (isMissing()) this.socket?.reconnect()
    }, ANSWER_TIME)
  }

  private get lastId() {
    return this.latest.data.findLast(isMessage)?.get('key')
  }

  private load(rows: number) {
    this.wanted = Math.max(this.wanted, rows)
    const missing = Math.min(this.wanted - this.latest.data.size, countMissing(this.latest))
    if (this.page.isUnderway || missing <= 0) return
    const after = this.lastId
    const command = { operate: 'turnpage', id: after, pageSize: Math.max(PAGE, missing) }
    const page = { after, isUnderway: this.transmit(command) }
    this.page = page
    this.expectAnswer(() => this.page === page && page.isUnderway)
  }
}
