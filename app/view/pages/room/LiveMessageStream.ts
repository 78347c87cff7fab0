import { ApiErrorCode } from '@/core/errors/apiErrorCode'
import { http } from '@/core/http/http'
import { normalizeData } from '@/core/http/normalizeData'
import { loginClientModel } from '@/core/session/loginClientModel'
import { message } from '@/core/util/message'
import { tryParseJson } from '@/core/util/tryParseJson'
import { LiveMessages } from './LiveMessages'
import { LiveSocket } from './LiveSocket'
import { countUnloadedMessages, type LiveCommand, type LiveEvent, type MessageListOptions } from './messageList'

/**
 * Number of messages per page. New messages don't arrive while a page is loading, so even a slow connection should need
 * only a few seconds for it.
 */
const PAGE_SIZE = 100
/** If a change to a message isn't confirmed within this time, it counts as failed. */
const CHANGE_TIMEOUT_MS = 20_000
const MAX_POST_ATTEMPTS = 3

/** A command that the user has given and the server hasn't confirmed yet. */
interface PendingCommand {
  command: LiveCommand
  /** Whether the command has been sent. If the connection breaks, this becomes false again for a new message. */
  isSent: boolean
  sendCount: number
  /** Id of the newest message when the command was last sent. Undefined if it has never been sent. */
  newestIdWhenSent?: number
  /** Resolves the promise that the caller of `write` is waiting for. */
  resolve(isDone: boolean): void
}

/**
 * Returns whether an event contains the first messages of the room, which the server sends for each new connection. A
 * single message of several is a new one instead: somebody may post right after the connection was opened.
 */
const isFirstPage = ({ operate, message }: LiveEvent) =>
  operate === 'comment' && !(message?.data?.length === 1 && message.count > 1)

/**
 * Loads the messages of a live room over a WebSocket, and sends the user's commands. What the user posts appears in the
 * list when the server sends it back.
 */
export class LiveMessageStream {
  private messages: LiveMessages
  /** Whether the server has sent anything yet. */
  isReady = false
  /** Whether reconnecting has failed, and the server hasn't sent anything since. */
  hasFailed = false
  /** True until the server has sent the first messages over the current connection. */
  private isNewConnection = true
  /** Number of connection attempts since the server last sent something. */
  private connectionAttempts = 0
  /** Number of rows that the list should have. Pages are requested until it has them. */
  private wantedRowCount = 0
  /** The page that the app is waiting for. `after` is the id of the message before it. */
  private requestedPage?: { after: unknown }
  /** Id of the newest message of the lecture, even if it isn't in the list yet. */
  newestId = 0
  private pendingCommands: PendingCommand[] = []
  /** Callbacks that are called once, the next time the server sends something. */
  private nextMessageCallbacks: (() => void)[] = []
  private socket?: LiveSocket
  private isDisposed = false

  constructor(
    private path: string,
    options: MessageListOptions,
    private onEvent: (event: LiveEvent) => void,
    /** Called with true whenever reconnecting has failed, and with false when the connection works again. */
    private onConnectionChange = (_isBroken: boolean) => {},
  ) {
    this.messages = new LiveMessages(options)
  }

  /** The messages that the screen shows. */
  get list() {
    return this.messages.list
  }

  /**
   * The newest messages, which the screen can show while earlier ones are still loading. Undefined once all messages
   * have been loaded.
   */
  get last() {
    return this.messages.last
  }

  /**
   * Connects immediately if there is no connection. Called when a screen shows the room or the user sends something.
   */
  open() {
    if (this.isDisposed) return
    if (!this.isReady) this.hasFailed = false
    if (this.socket) return this.socket.skipRetryDelay()
    this.socket = new LiveSocket(() => http.getHost().replace(/^http/, 'ws') + this.path, {
      onConnect: () => this.handleConnectionStart(),
      onText: (text) => this.handleMessage(text),
      onFail: () => {
        this.hasFailed = true
        this.onEvent({})
        this.onConnectionChange(true)
      },
    })
  }

  /** Called when no screen shows the room anymore and all posts have been sent. Cancels pending commands. */
  close() {
    for (const { resolve } of this.pendingCommands.splice(0)) resolve(false)
    this.socket?.close()
    this.socket = undefined
  }

  /** Called when the user logs out or another one logs in. Closes the connection for good. */
  dispose() {
    this.isDisposed = true
    this.close()
  }

  /** Opens a new connection. Resolves when the server has sent something over it. */
  renew() {
    this.socket?.reconnect()
    return new Promise<void>((resolve) => this.nextMessageCallbacks.push(resolve))
  }

  /** Unlike `write`, doesn't wait for a connection or a response. */
  send(command: object) {
    const isSent = this.sendJson(command)
    if (!isSent) message('连接已断开，正在重新连接')
    return isSent
  }

  /**
   * Posts, inserts, changes or revokes a message. Resolves to true when the server has done it, and to false after a
   * failure.
   *
   * A new message waits for a connection as long as necessary, and is sent again if the connection breaks. The other
   * commands are sent only once, and fail after 20 seconds at the latest, because the user is waiting for the result.
   *
   * `newestIdWhenSent` is only set for a new message that may have been sent before, e.g. before the app was closed. It's
   * the id that the newest message had at that time.
   */
  write(command: LiveCommand, newestIdWhenSent?: number) {
    if (this.isDisposed) return Promise.resolve(false)
    return new Promise<boolean>((resolve) => {
      const pending: PendingCommand = { command, isSent: false, sendCount: 0, newestIdWhenSent, resolve }
      this.pendingCommands.push(pending)
      this.open()
      // Send the command only after the server has responded to a ping. Over a broken connection, the phone might deliver
      // a post late, in addition to a retry. Or the post might get lost, and `isConfirmedBy` would accept the user's next
      // post from another device as its confirmation.
      this.socket?.probe(() => this.sendPendingCommands())
      // The new message will appear at the end of the list, so load everything before it.
      if (!command.operate) return this.loadAll()
      setTimeout(() => {
        if (!this.pendingCommands.includes(pending)) return
        message('还不知道是否发送成功，请稍后重试')
        this.finishCommand(pending, false)
      }, CHANGE_TIMEOUT_MS)
    })
  }

  /** Mutes a student, or unmutes a muted one. */
  forbid(clientId: number) {
    return this.send({ operate: 'forbid', id: clientId })
  }

  /** Loads the next page. Without a connection, it's loaded after reconnecting. */
  loadMore() {
    this.loadRows(this.list.data.size + 1)
  }

  loadAll() {
    this.loadRows(Number.POSITIVE_INFINITY)
  }

  /**
   * Updates the list for an event from the server, or for a "heard" event, which the app creates when the user has
   * played a voice message.
   */
  apply(event: LiveEvent) {
    if (this.isNewConnection && isFirstPage(event)) {
      this.isNewConnection = false
      this.messages.handleFirstPage(event)
    } else this.messages.apply(event, this.requestedPage?.after)
    if (event.operate === 'turnpage') this.requestedPage = undefined
    this.requestNextPage()
    this.onEvent(event)
  }

  /** Called at the start of each connection attempt. */
  private handleConnectionStart() {
    this.connectionAttempts++
    this.isNewConnection = true
    this.requestedPage = undefined
    for (const pending of this.pendingCommands) if (!pending.command.operate) pending.isSent = false
  }

  private handleMessage(text: string) {
    const response = tryParseJson<{ code: number | string; msg: string; data: LiveEvent }>(text)
    if (!response) return
    const code = Number(response.code)
    // The login session with which this connection was opened has ended. Reconnect: the user may have a new session. If
    // not, the server refuses the connection.
    if (code === ApiErrorCode.LOGIN_REQUIRED) return this.socket?.reconnect()
    if (code !== 0) return this.handleRejection(response.msg)
    const event = normalizeData(response.data)
    if (this.connectionAttempts > 1) this.onConnectionChange(false)
    this.connectionAttempts = 0
    this.isReady = true
    this.hasFailed = false
    for (const callback of this.nextMessageCallbacks.splice(0)) callback()
    this.newestId = event.lastMessage?.educationCourseTeacherMessageId ?? this.newestId
    for (const pending of this.pendingCommands)
      if (pending.isSent && this.isConfirmedBy(event, pending)) this.finishCommand(pending, true)
    this.apply(event)
    this.sendPendingCommands()
  }

  private handleRejection(reason: string) {
    message(reason)
    const rejected = this.pendingCommands.find(({ isSent }) => isSent)
    if (rejected) return this.finishCommand(rejected, false)
    // No command was waiting for a response, so the server has rejected the page request.
    if (!this.requestedPage) return
    this.messages.handleRejectedPage(this.requestedPage.after)
    this.requestedPage = undefined
    this.requestNextPage()
  }

  /** Called when the server has just responded, so the connection works. */
  private sendPendingCommands() {
    if (this.isNewConnection) return
    for (const pending of this.pendingCommands) {
      if (pending.isSent) continue
      // Before sending a post again, load all messages: an earlier attempt may have worked although the response got lost.
      if (pending.newestIdWhenSent !== undefined && countUnloadedMessages(this.list)) continue
      if (this.isInLecture(pending)) this.finishCommand(pending, true)
      else if (pending.sendCount === MAX_POST_ATTEMPTS) this.finishCommand(pending, false)
      else if (this.sendJson(pending.command)) {
        pending.isSent = true
        pending.sendCount++
        pending.newestIdWhenSent = this.newestId
        this.socket?.reconnectIfMissing(() => this.pendingCommands.includes(pending))
      }
    }
  }

  /**
   * Returns whether an event shows that the server has carried out a command. The first new message from the user counts
   * as the posted one, even with another text: the server may have hidden forbidden words.
   */
  private isConfirmedBy(event: LiveEvent, { command, newestIdWhenSent = 0 }: PendingCommand) {
    const { operate, id, message } = event
    if (command.operate) return operate === command.operate && id === command.id
    return message?.data?.some(
      ({ educationCourseTeacherMessageId: messageId = 0, clientId }) =>
        messageId > newestIdWhenSent && new loginClientModel().isUser(clientId),
    )
  }

  /** Returns whether the list already contains what an earlier attempt to post or insert a message has sent. */
  private isInLecture({ command, newestIdWhenSent = Number.POSITIVE_INFINITY }: PendingCommand) {
    const { operate, id, text } = command
    const { data } = this.list
    if (operate === 'insertMsg') {
      const earlierRows = data.takeUntil((row) => row.get('key') === id)
      return earlierRows.last()?.get('text') === text
    }
    return data.some(
      (row) =>
        Number(row.get('key')) > newestIdWhenSent &&
        row.get('text') === text &&
        new loginClientModel().isUser(row.get('clientId')),
    )
  }

  private finishCommand(pending: PendingCommand, isDone: boolean) {
    this.pendingCommands = this.pendingCommands.filter((other) => other !== pending)
    pending.resolve(isDone)
  }

  private sendJson(command: object) {
    return this.socket?.send(JSON.stringify(command)) ?? false
  }

  /** Loads pages, one after another, until the list has this many rows. */
  private loadRows(rowCount: number) {
    this.wantedRowCount = Math.max(this.wantedRowCount, rowCount)
    this.requestNextPage()
  }

  private requestNextPage() {
    if (this.isNewConnection || this.requestedPage) return
    const next = this.messages.getNextPage(this.wantedRowCount)
    if (!next || !this.sendJson({ operate: 'turnpage', id: next.after, pageSize: PAGE_SIZE })) return
    this.requestedPage = next
    this.socket?.reconnectIfMissing(() => this.requestedPage === next)
  }
}
