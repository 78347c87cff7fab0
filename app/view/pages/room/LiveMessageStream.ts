import { ApiErrorCode } from '@/core/errors/apiErrorCode'
import { type ApiResponse, http } from '@/core/http/http'
import { loginClientModel } from '@/core/session/loginClientModel'
import { message } from '@/core/util/message'
import { removeNulls } from '@/core/util/removeNulls'
import { tryParseJson } from '@/core/util/tryParseJson'
import { LiveMessages } from './LiveMessages'
import { LiveSocket } from './LiveSocket'
import {
  isCommandDone,
  isEventForCommand,
  type LiveCommand,
  type LiveEvent,
  type MessageListOptions,
  type TrackedCommand,
} from './messageList'

const MIN_PAGE_SIZE = 10
/** Maximum number of messages per page until the speed of the connection has been measured. */
const INITIAL_MAX_PAGE_SIZE = 50
/** Time that loading a page should take at most. New messages don't arrive while a page is loading. */
const TARGET_PAGE_TIME_MS = 2000
/** If a change to a message isn't confirmed within this time, it counts as failed. */
const CHANGE_TIMEOUT_MS = 20_000
const MAX_POST_ATTEMPTS = 3

const NO_CONNECTION_ERROR_TEXT = '连接已断开，正在重新连接'

/** A command that the user has given and the server hasn't confirmed yet. */
interface PendingCommand extends TrackedCommand {
  /**
   * - "waiting": not sent yet. The app first waits for a response from the server, to be sure that the connection
   *   works.
   * - "sent": sent over the current connection.
   * - "lost": may have been sent over an earlier connection. The message list shows whether the server received it.
   */
  state: 'waiting' | 'sent' | 'lost'
  sendCount: number
  /** Resolves the promise that the caller of `write` is waiting for. */
  resolve(isDone: boolean): void
}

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
  /**
   * The last page request: `size` messages after the message with the id `after`. `isUnderway` is true until the page
   * arrives.
   */
  private lastPageRequest = { after: undefined as unknown, size: 0, sentAt: 0, isUnderway: true }
  /** Maximum page size, adapted to the measured speed of the connection. */
  private maxPageSize = INITIAL_MAX_PAGE_SIZE
  /** Id of the newest message that the server has sent, even if it isn't in the list yet. */
  newestId = 0
  private pendingCommands: PendingCommand[] = []
  /**
   * Changes that were reported to the user as failed, although the server may have made them. Maps each command, as
   * JSON, to the id of the newest message when it was sent.
   */
  private unconfirmedChanges = new Map<string, number>()
  /** Callbacks that are called once, the next time the server sends something. */
  private nextMessageCallbacks: (() => void)[] = []
  private socket?: LiveSocket
  private isClosed = false
  private isDisposed = false

  constructor(
    private path: string,
    private options: MessageListOptions,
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

  /** Whether all messages are loaded. False until the first ones have arrived over the current connection. */
  private get isComplete() {
    return !this.isNewConnection && this.messages.isComplete
  }

  /**
   * Connects immediately if there is no connection. Called when a screen shows the room or the user sends something.
   */
  open() {
    if (this.isDisposed) return
    this.isClosed = false
    if (!this.isReady) this.hasFailed = false
    if (this.socket) return this.socket.skipRetryDelay()
    this.socket = new LiveSocket(() => http.getHost().replace(/^http/, 'ws') + this.path, {
      onConnect: () => this.handleConnectionStart(),
      onText: (text) => this.handleMessage(text),
      onFail: () => {
        this.hasFailed = true
        this.onEvent({})
        this.onConnectionChange(true)
        this.reconnectIfHostChanged()
      },
    })
  }

  /**
   * Checks whether the current API host still responds, and reconnects if the app has switched to another one. Usually
   * a failed HTTP request triggers this check, but in a live room there may be none for hours.
   */
  private async reconnectIfHostChanged() {
    const host = http.getHost()
    await http._checkApi()
    if (http.getHost() !== host) this.socket?.skipRetryDelay()
  }

  /**
   * Called when no screen shows the room anymore. If commands are still pending, the connection stays open until their
   * results are known. Otherwise, posts that the server has received would still count as unsent on the next visit.
   */
  close() {
    this.isClosed = true
    if (this.pendingCommands.length) return
    this.lastPageRequest.isUnderway = false
    this.socket?.close()
    this.socket = undefined
  }

  /** Called when the user logs out or the session ends. Cancels pending commands and closes the connection for good. */
  dispose() {
    this.isDisposed = true
    for (const { resolve } of this.pendingCommands.splice(0)) resolve(false)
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
    if (!isSent) message(NO_CONNECTION_ERROR_TEXT)
    return isSent
  }

  /**
   * Posts, inserts, changes or revokes a message. Resolves to true when the server has done it, and to false after a
   * failure.
   *
   * A new message waits for a connection as long as necessary, and is sent again if the connection breaks. The other
   * commands are sent only once, and fail after 20 seconds at the latest, because the user is waiting for the result.
   *
   * `newestIdBefore` is only set for a new message that may have been sent before, e.g. before the app was closed. It's
   * the id that the newest message had at that time.
   */
  write(command: LiveCommand, newestIdBefore?: number) {
    if (this.isDisposed) return Promise.resolve(false)
    const commandJson = JSON.stringify(command)
    const since = newestIdBefore ?? this.unconfirmedChanges.get(commandJson)
    this.unconfirmedChanges.delete(commandJson)
    return new Promise<boolean>((resolve) => {
      const clientId = new loginClientModel().get().get('clientId')
      // After an earlier attempt, the command may have reached the server. In the state "lost", the app looks for its
      // result in the message list before it sends the command again.
      const state = since === undefined ? 'waiting' : 'lost'
      const pending: PendingCommand = {
        command,
        clientId,
        newestIdWhenSent: since ?? this.newestId,
        state,
        sendCount: 0,
        resolve,
      }
      this.pendingCommands.push(pending)
      this.open()
      this.socket?.probe(() => this.checkPendingCommands())
      // The new message will appear at the end of the list, so load everything before it.
      if (!command.operate) return this.loadAll()
      setTimeout(() => {
        if (!this.pendingCommands.includes(pending)) return
        this.giveUp(
          pending,
          pending.state === 'waiting' ? NO_CONNECTION_ERROR_TEXT : '还不知道是否发送成功，请稍后重试',
        )
      }, CHANGE_TIMEOUT_MS)
    })
  }

  /** Mutes a student, or unmutes a muted one. */
  forbid(clientId: number) {
    return this.send({ operate: 'forbid', id: clientId })
  }

  /** Loads the next page. Without a connection, it's loaded after reconnecting. */
  loadMore() {
    this.loadRows(this.list.data.size + MIN_PAGE_SIZE)
  }

  loadAll() {
    this.loadRows(Number.POSITIVE_INFINITY)
  }

  /**
   * Updates the list for an event from the server, or for a "heard" event, which the app creates when the user has
   * played a voice message.
   */
  apply(event: LiveEvent) {
    this.messages.apply(event, this.lastPageRequest.after)
    // Once all messages have been loaded, always load missing ones immediately, e.g. after a reconnect, instead of
    // waiting until the user scrolls to the end.
    this.loadRows(this.isComplete ? Number.POSITIVE_INFINITY : 0)
    this.onEvent(event)
  }

  /**
   * Called at the start of each connection attempt. The server sends the first messages of a new connection without a
   * request, so the first page counts as requested.
   */
  private handleConnectionStart() {
    // If the previous connection broke while a page was loading, the page may have been too large: start with small
    // pages.
    this.maxPageSize = this.lastPageRequest.isUnderway && !this.isNewConnection ? MIN_PAGE_SIZE : INITIAL_MAX_PAGE_SIZE
    this.connectionAttempts++
    this.isNewConnection = true
    this.lastPageRequest = { ...this.lastPageRequest, isUnderway: true }
    for (const pending of this.pendingCommands) if (pending.state === 'sent') pending.state = 'lost'
  }

  private handleMessage(text: string) {
    const response = tryParseJson<ApiResponse<LiveEvent>>(text)
    if (!response) return
    // The login session with which this connection was opened has ended. Reconnect: the user may have a new session. If
    // not, the server refuses the connection.
    if (response.code === ApiErrorCode.LOGIN_REQUIRED) return this.socket?.reconnect()
    if (response.code !== 0) {
      message(response.msg)
      const refused = this.pendingCommands.find(({ state }) => state === 'sent')
      if (refused) this.finishCommand(refused, false)
      // No command was waiting for a response, so the server has rejected the page request.
      else {
        this.lastPageRequest.isUnderway = this.isNewConnection
        if (this.messages.handleRejectedPage()) this.loadRows(0)
      }
      return
    }
    const event = removeNulls(response.data)
    const isPage = event.operate === 'turnpage'
    if (this.connectionAttempts > 1) this.onConnectionChange(false)
    this.connectionAttempts = 0
    // Other events may arrive before the first messages, e.g. because another user has entered the room.
    if (this.isNewConnection && (isPage || event.operate === 'comment')) {
      this.messages.handleNewConnection()
      this.isNewConnection = false
      this.lastPageRequest.isUnderway = false
    }
    if (isPage) this.lastPageRequest.isUnderway = false
    // Measure the speed of the connection, but only with full pages: the last page of a lecture may be too small.
    const { size, sentAt } = this.lastPageRequest
    if (isPage && event.message?.data?.length === size) {
      const time = Math.max(1, performance.now() - sentAt)
      this.maxPageSize = Math.max(MIN_PAGE_SIZE, Math.round((size * TARGET_PAGE_TIME_MS) / time))
    }
    this.isReady = true
    this.hasFailed = false
    for (const callback of this.nextMessageCallbacks.splice(0)) callback()
    const messages = [event.lastMessage, ...(event.message?.data ?? [])]
    this.newestId = Math.max(this.newestId, ...messages.map((item) => item?.[this.options.idField] ?? 0))
    for (const pending of this.pendingCommands)
      if (pending.state === 'sent') pending.hasMatchingEvent ||= isEventForCommand(event, pending)
    this.apply(event)
    this.checkPendingCommands()
  }

  /**
   * Sends the waiting commands, sends lost ones again, and reports the results of those that the server has carried
   * out.
   */
  private checkPendingCommands() {
    for (const pending of this.pendingCommands) {
      const isPost = !pending.command.operate
      if (pending.state === 'waiting') this.sendPending(pending)
      else if (this.isConfirmed(pending)) this.finishCommand(pending, true)
      // Before sending a lost command again, wait until the list would show its result: for a new message, until all
      // messages are loaded; for a change, until no page is loading.
      else if (pending.state === 'lost' && (isPost ? this.isComplete : !this.lastPageRequest.isUnderway)) {
        if (pending.sendCount < (isPost ? MAX_POST_ATTEMPTS : 1)) this.sendPending(pending)
        else this.giveUp(pending, '没有发送成功，请重试')
      }
    }
  }

  /**
   * Returns whether the server has carried out the command. A change that was sent over the current connection is
   * confirmed by an event, any other command by the message list.
   */
  private isConfirmed(pending: PendingCommand) {
    const { operate } = pending.command
    if (operate && pending.state === 'sent') return pending.hasMatchingEvent && pending.isHandled
    // A message that isn't in the list has been revoked, unless it's on a page that is still loading.
    return (
      (operate !== 'revoke' || !this.lastPageRequest.isUnderway) && isCommandDone(this.messages.knownMessages, pending)
    )
  }

  private sendPending(pending: PendingCommand) {
    if (!this.sendJson(pending.command)) return
    pending.newestIdWhenSent = this.newestId
    pending.state = 'sent'
    pending.sendCount++
    pending.isHandled = false
    // The server handles messages in order: when it answers this ping, it has already sent the event for the command.
    this.socket?.probe(() => {
      pending.isHandled = true
      this.checkPendingCommands()
    })
    this.socket?.reconnectIfMissing(() => this.pendingCommands.includes(pending))
  }

  private finishCommand(pending: PendingCommand, hasArrived: boolean) {
    this.pendingCommands = this.pendingCommands.filter((other) => other !== pending)
    pending.resolve(hasArrived)
    if (this.isClosed) this.close()
  }

  private giveUp(pending: PendingCommand, reason: string) {
    const { command, newestIdWhenSent } = pending
    if (command.operate) this.unconfirmedChanges.set(JSON.stringify(command), newestIdWhenSent)
    message(reason)
    this.finishCommand(pending, false)
  }

  private sendJson(command: object) {
    return this.socket?.send(JSON.stringify(command)) ?? false
  }

  /** Requests pages, one after another, until the list has this many rows. Called again after each page. */
  private loadRows(rowCount: number) {
    this.wantedRowCount = Math.max(this.wantedRowCount, rowCount, this.list.data.size)
    const { after, missing } = this.messages.getNextPageRequest(this.wantedRowCount)
    if (this.lastPageRequest.isUnderway || missing <= 0) return
    const size = Math.min(Math.max(MIN_PAGE_SIZE, missing), this.maxPageSize)
    const isUnderway = this.sendJson({ operate: 'turnpage', id: after, pageSize: size })
    const page = { after, size, sentAt: performance.now(), isUnderway }
    this.lastPageRequest = page
    this.socket?.reconnectIfMissing(() => page.isUnderway)
  }
}
