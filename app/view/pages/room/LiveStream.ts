import { message } from '@/core/dialog/message'
import { API_HOST } from '@/core/http/hosts'
import type { ApiResponse } from '@/core/http/http'
import { loginClientModel } from '@/core/session/loginClientModel'
import { readJson } from '@/core/util/readJson'
import { LiveSocket } from './LiveSocket'
import {
  countMissing,
  foldEvent,
  isAnswer,
  isDone,
  isMessage,
  type ListKind,
  type LiveCommand,
  type LiveEvent,
  type MessageList,
  noMessages,
} from './messageList'

const PAGE = 10

/** A command that the service has not yet told back. */
interface Sent {
  command: LiveCommand
  /** The list at that time. */
  former: MessageList
  /** The connection broke: only the list itself will tell whether the service has got it. */
  isInDoubt?: boolean
  settle(isDone: boolean): void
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
  private isAsking = false
  /** The last message when the next page was asked for. */
  private askedAfter?: unknown
  private sent: Sent[] = []
  private socket: LiveSocket

  constructor(
    path: string,
    private kind: ListKind,
    private onEvent: (event: LiveEvent) => void,
  ) {
    this.socket = new LiveSocket(API_HOST.replace(/^http/, 'ws') + path, {
      onOpen: () => this.begin(),
      onText: (text) => this.read(text),
      onFail: () => {
        this.hasFailed = true
        this.onEvent({})
      },
    })
  }

  close() {
    this.socket.close()
  }

  /** Gives false when there is no connection: the user then reads it, and nothing is sent later. */
  send(command: object) {
    const isSent = this.socket.send(JSON.stringify(command))
    if (!isSent) message('连接已断开，正在重新连接')
    return isSent
  }

  /**
   * Posts, inserts, changes or revokes a message. Gives true when the service has told it back, which shows it, and
   * false after a refusal or without a connection: what was typed is then to stay.
   */
  write(command: LiveCommand) {
    if (!this.send(command)) return Promise.resolve(false)
    // A new message stands at the end, which may not be loaded yet.
    if (!command.operate) this.loadAll()
    return new Promise<boolean>((settle) => {
      this.sent.push({ command, former: this.list, settle })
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
    this.isAsking = true
    this.wanted = Math.max(this.wanted, this.list.data.size)
    for (const sent of this.sent) sent.isInDoubt = true
  }

  private read(text: string) {
    const frame = readJson<ApiResponse<LiveEvent>>(text)
    if (!frame) return
    if (frame.code !== 0) {
      // Perhaps it was the page that was refused.
      this.isAsking = this.isNew
      message(frame.msg)
      this.sent.shift()?.settle(false)
      return
    }
    const { data: event } = frame
    const isFirst = this.isNew
    const isPage = event.operate === 'turnpage'
    if (isFirst) this.latest = noMessages
    if (isFirst || isPage) this.isAsking = false
    // The message that the page was to follow has been revoked: nobody knows where it begins.
    if (isPage && this.askedAfter !== this.lastId) return this.load(0)
    this.isNew = false
    this.isReady = true
    this.apply(event)
    if (!isFirst) this.confirm(event)
    if (!this.isAsking) this.endDoubts()
  }

  private confirm(event: LiveEvent) {
    const clientId = new loginClientModel().get().get('clientId')
    const answered = this.sent.find(({ command, isInDoubt }) => !isInDoubt && isAnswer(event, command, clientId))
    this.sent = this.sent.filter((sent) => sent !== answered)
    answered?.settle(true)
  }

  /** The list has grown as far as before the break. */
  private endDoubts() {
    const doubts = this.sent.filter(({ isInDoubt }) => isInDoubt)
    this.sent = this.sent.filter(({ isInDoubt }) => !isInDoubt)
    for (const { command, former, settle } of doubts) {
      const hasArrived = isDone(this.latest, command, former)
      if (!hasArrived) message('没有发送成功，请重试')
      settle(hasArrived)
    }
  }

  private get lastId() {
    return this.latest.data.findLast(isMessage)?.get('key')
  }

  private load(rows: number) {
    this.wanted = Math.max(this.wanted, rows)
    const missing = Math.min(this.wanted - this.latest.data.size, countMissing(this.latest))
    if (this.isAsking || missing <= 0) return
    this.askedAfter = this.lastId
    const command = { operate: 'turnpage', id: this.askedAfter, pageSize: Math.max(PAGE, missing) }
    this.isAsking = this.socket.send(JSON.stringify(command))
  }
}
