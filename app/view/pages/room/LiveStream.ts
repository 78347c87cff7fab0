import type { ApiResponse } from '@/core/http/http'
import { API_HOST } from '@/core/router/hosts'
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
  noMessages,
} from './messageList'

const PAGE = 10
/** What is not answered by then has probably been lost. */
const ANSWER_TIME = 10_000
/** Nobody waits longer for a command. */
const LONGEST_TIME = 20_000

const NO_CONNECTION = '连接已断开，正在重新连接'

/** A command that the list does not show yet. */
interface Sent extends GivenCommand {
  /** Its connection is gone: only the list will tell whether the service has got it. */
  isInDoubt?: boolean
  answer(isDone: boolean): void
}

/** The messages of a live room as they come over its socket. What the user does shows when the service tells it back. */
export class LiveStream {
  /** What the screen shows. */
  list = noMessages
  /** False until the service has sent something. */
  isReady = false
  /** There is no connection, and won't be for a while. */
  hasFailed = false
  /** What the present connection has told. After a break it grows anew, while the screen keeps the old list. */
  private latest = noMessages
  /** The connection has told nothing yet. */
  private isNew = true
  /** So many rows are to be loaded. */
  private wanted = 0
  /** The last page that was asked for: the one `after` this message. */
  private page: { after?: unknown; isUnderway: boolean } = { isUnderway: true }
  /** The id of the newest message that the service has told of. */
  private newest = 0
  private sent: Sent[] = []
  /** The last command that may or may not have arrived. */
  private lost?: GivenCommand
  private socket: LiveSocket
  private isClosed = false

  constructor(
    path: string,
    private kind: ListKind,
    private onEvent: (event: LiveEvent) => void,
  ) {
    this.socket = new LiveSocket(API_HOST.replace(/^http/, 'ws') + path, {
      onConnect: () => this.begin(),
      onText: (text) => this.read(text),
      onFail: () => {
        this.hasFailed = true
        this.onEvent({})
      },
    })
  }

  /** Nobody looks at it any longer. What is on its way still settles, so that no text comes back that has arrived. */
  close() {
    this.isClosed = true
    if (this.sent.length) return
    this.page.isUnderway = false
    this.socket.close()
  }

  /** Gives false when there is no connection: the user then reads it, and nothing is sent later. */
  send(command: object) {
    const isSent = this.socket.send(JSON.stringify(command))
    if (!isSent) message(NO_CONNECTION)
    return isSent
  }

  /**
   * Posts, inserts, changes or revokes a message. Gives true when the list shows it, and false after a refusal, without
   * a connection or after `LONGEST_TIME`: what was typed is then to stay.
   */
  async write(command: LiveCommand) {
    const { lost } = this
    if (lost && JSON.stringify(lost.command) === JSON.stringify(command)) {
      // The first try may have arrived after all, which the list tells once it has loaded.
      if (this.page.isUnderway) {
        message(NO_CONNECTION)
        return false
      }
      if (isDone(this.latest, lost)) {
        this.lost = undefined
        return true
      }
    }
    if (!this.send(command)) return false
    this.lost = undefined
    // A new message stands at the end, which may not be loaded yet.
    if (!command.operate) this.loadAll()
    return new Promise<boolean>((answer) => {
      const clientId = new loginClientModel().get().get('clientId')
      const sent: Sent = { command, clientId, newest: this.newest, answer }
      this.sent.push(sent)
      this.expectAnswer(() => this.sent.includes(sent) && !sent.isInDoubt)
      setTimeout(() => {
        if (this.sent.includes(sent)) this.giveUp(sent, '还不知道是否发送成功，请稍后重试')
      }, LONGEST_TIME)
    })
  }

  /** The user has cleared what may have arrived: the same words are a new message from now on. */
  endDoubt() {
    this.lost = undefined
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
    for (const sent of this.sent) sent.isInDoubt = true
  }

  private read(text: string) {
    const frame = readJson<ApiResponse<LiveEvent>>(text)
    if (!frame) return
    if (frame.code !== 0) {
      // Perhaps it was the page that was refused.
      this.page.isUnderway = this.isNew
      message(frame.msg)
      const refused = this.sent.find(({ isInDoubt }) => !isInDoubt)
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
    this.answerSent()
  }

  /** Looks for what was sent, once the list has grown as far as the screen needs it. */
  private answerSent() {
    if (this.page.isUnderway) return
    for (const sent of this.sent) {
      if (isDone(this.latest, sent)) this.answer(sent, true)
      else if (sent.isInDoubt) this.giveUp(sent, '没有发送成功，请重试')
    }
  }

  private answer(sent: Sent, hasArrived: boolean) {
    this.sent = this.sent.filter((other) => other !== sent)
    sent.answer(hasArrived)
    if (this.isClosed) this.close()
  }

  private giveUp(sent: Sent, reason: string) {
    this.lost = sent
    message(reason)
    this.answer(sent, false)
  }

  /** Takes a new connection when there is no answer in time, whatever else has come over this one. */
  private expectAnswer(isMissing: () => boolean) {
    setTimeout(() => {
      if (isMissing()) this.socket.reconnect()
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
    const page = { after, isUnderway: this.socket.send(JSON.stringify(command)) }
    this.page = page
    this.expectAnswer(() => this.page === page && page.isUnderway)
  }
}
