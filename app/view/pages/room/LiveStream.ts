import { message } from '@/core/dialog/message'
import { API_HOST } from '@/core/http/hosts'
import type { ApiResponse } from '@/core/http/http'
import { readJson } from '@/core/util/readJson'
import { LiveSocket } from './LiveSocket'
import { countMissing, foldEvent, isMessage, type ListKind, type LiveEvent, noMessages } from './messageList'

const PAGE = 10

/** What a teacher writes in the place of a message or before it. */
export interface MessageEdit {
  /** That message. */
  id: number
  text: string
  textType: number
  thumbnail?: string
}

/** The messages of a live room as they come over its socket. What the user does shows when the service tells it back. */
export class LiveStream {
  /** What the screen shows. */
  list = noMessages
  /** False until the service has sent something. */
  isReady = false
  /** What the present connection has told. After a break it grows anew, while the screen keeps the old list. */
  private latest = noMessages
  /** The connection has told nothing yet. */
  private isNew = true
  /** So many rows are to be loaded. */
  private wanted = 0
  private isAsking = false
  private socket: LiveSocket

  constructor(
    path: string,
    private kind: ListKind,
    private onEvent: (event: LiveEvent) => void,
  ) {
    this.socket = new LiveSocket(API_HOST.replace(/^http/, 'ws') + path, {
      onOpen: () => this.begin(),
      onText: (text) => this.read(text),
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

  revoke(id: number) {
    return this.send({ operate: 'revoke', id })
  }

  /** Puts a new message before another one. */
  insert({ id, text, textType, thumbnail }: MessageEdit) {
    return this.send({ id, operate: 'insertMsg', text, textType, thumbnail })
  }

  change({ id, text, textType, thumbnail }: MessageEdit) {
    return this.send({ id, operate: 'change', text, textType, thumbnail })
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
    this.isNew = true
    this.isAsking = true
    this.wanted = Math.max(this.wanted, this.list.data.size)
  }

  private read(text: string) {
    const frame = readJson<ApiResponse<LiveEvent>>(text)
    if (!frame) return
    if (frame.code !== 0) {
      // Perhaps it was the page that was refused.
      this.isAsking = this.isNew
      message(frame.msg)
      return
    }
    if (this.isNew) this.latest = noMessages
    if (this.isNew || frame.data.operate === 'turnpage') this.isAsking = false
    this.isNew = false
    this.isReady = true
    this.apply(frame.data)
  }

  private load(rows: number) {
    this.wanted = Math.max(this.wanted, rows)
    const { data } = this.latest
    const missing = Math.min(this.wanted - data.size, countMissing(this.latest))
    if (this.isAsking || missing <= 0) return
    const id = data.findLast(isMessage)?.get('key')
    this.isAsking = this.socket.send(JSON.stringify({ operate: 'turnpage', id, pageSize: Math.max(PAGE, missing) }))
  }
}
