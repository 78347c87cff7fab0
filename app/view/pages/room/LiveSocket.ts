import { AppState } from 'react-native'
import { connectionMonitor } from '@/platform/connectionMonitor'

const PING = '{"heartBeat":"ping"}'
const PONG = '{"heartBeat":"pong"}'
const SECOND_MS = 1000
const MINUTE_MS = 60_000
/** If an expected response takes longer than this, the connection counts as dead. */
const RESPONSE_TIMEOUT_MS = 10_000
/**
 * Timeout for the ping that is sent when the user returns to the app. It's short because the user is looking at
 * outdated messages.
 */
const RESUME_TIMEOUT_MS = 5000
const CONNECT_TIMEOUT_MS = 20_000
/**
 * A connection that lasts at least this long resets the retry delay. Connections that the server refuses are closed
 * sooner, so the delay continues to grow.
 */
const STABLE_CONNECTION_MS = 2000
const MAX_RETRY_DELAY_MS = 30_000

interface SocketListener {
  /** Called at the start of each connection attempt. Nothing more arrives over the previous connection. */
  onConnect(): void
  onText(text: string): void
  /** Called when reconnecting has failed, and the next attempt is delayed. */
  onFail(): void
}

/** A WebSocket that reconnects automatically until `close` is called. */
export class LiveSocket {
  private socket?: WebSocket
  /** Callbacks for the responses to pings that haven't been answered yet, oldest first. */
  private pongCallbacks: (() => void)[] = []
  /** The next scheduled step: while connected, a ping or its timeout; otherwise, the next connection attempt. */
  private timer?: ReturnType<typeof setTimeout>
  /** When the current connection was opened, in `performance.now()` time. Infinity while it isn't open. */
  private openedAt = Number.POSITIVE_INFINITY
  /** Number of connections in a row that have failed or broken. */
  private failureCount = 0
  private unsubscribeFromNetwork: () => void
  private appStateSubscription = AppState.addEventListener(
    'change',
    (state) => state === 'active' && this.checkAfterResume(),
  )

  constructor(
    /** Called for each connection attempt, because the app may have switched to another host. */
    private getUrl: () => string,
    private listener: SocketListener,
  ) {
    this.connect()
    let isOffline = false
    this.unsubscribeFromNetwork = connectionMonitor.subscribe((type) => {
      // The network is back. The old connection is dead, even if there was no close event.
      if (isOffline && type !== 'none') this.connectNow()
      isOffline = type === 'none'
    })
  }

  /** Doesn't keep the text for later if there is no open connection. */
  send(text: string) {
    if (this.socket?.readyState !== WebSocket.OPEN) return false
    this.socket.send(text)
    return true
  }

  /**
   * Sends a ping, and calls the callback when the server responds. By then, the server has also read everything that
   * was sent before the ping. Reconnects if there is no response within 10 seconds.
   */
  probe(onPong: () => void) {
    let isPongMissing = true
    const isSent = this.ping(() => {
      isPongMissing = false
      onPong()
    })
    if (isSent) this.reconnectIfMissing(() => isPongMissing)
  }

  /** Called when a response is expected. Reconnects if the response is still missing after 10 seconds. */
  reconnectIfMissing(isMissing: () => boolean) {
    const { socket } = this
    if (!socket) return
    setTimeout(() => {
      if (socket === this.socket && isMissing()) this.reconnect()
    }, RESPONSE_TIMEOUT_MS)
  }

  /** If the next connection attempt is delayed, connects now. Called when the user is waiting for the connection. */
  skipRetryDelay() {
    if (!this.socket) this.connectNow()
  }

  close() {
    this.unsubscribeFromNetwork()
    this.appStateSubscription.remove()
    this.disconnect()
  }

  /**
   * Replaces a connection that has closed or doesn't respond. The first attempt starts immediately. If it fails, the
   * next ones start after 1 s, 2 s, 4 s and so on.
   */
  reconnect() {
    // Already disconnected: the next attempt is scheduled.
    if (!this.socket) return
    this.disconnect()
    if (performance.now() - this.openedAt >= STABLE_CONNECTION_MS) this.failureCount = 0
    this.failureCount++
    if (this.failureCount === 1) return this.connect()
    this.startTimer(Math.min(SECOND_MS * 2 ** (this.failureCount - 2), MAX_RETRY_DELAY_MS), () => this.connect())
    this.listener.onFail()
  }

  /** Connects immediately and resets the retry delay. Called when the next attempt is likely to succeed. */
  private connectNow() {
    this.failureCount = 1
    this.connect()
  }

  private connect() {
    this.disconnect()
    this.listener.onConnect()
    const socket = new WebSocket(this.getUrl())
    this.socket = socket
    this.pongCallbacks = []
    this.openedAt = Number.POSITIVE_INFINITY
    socket.onopen = () => {
      this.openedAt = performance.now()
      this.restartKeepAlive()
    }
    socket.onmessage = ({ data }) => {
      this.restartKeepAlive()
      if (data === PONG) this.pongCallbacks.shift()?.()
      else this.listener.onText(data)
    }
    socket.onclose = () => this.reconnect()
    this.startTimer(CONNECT_TIMEOUT_MS, () => this.reconnect())
  }

  private ping(onPong = () => {}) {
    const isSent = this.send(PING)
    if (isSent) this.pongCallbacks.push(onPong)
    return isSent
  }

  /** Closes the connection, and ignores everything that still arrives over it, because closing may take long. */
  private disconnect() {
    clearTimeout(this.timer)
    const { socket } = this
    if (!socket) return
    socket.onmessage = socket.onclose = null
    // On phones, `close` does nothing while the connection is still being opened. Close it again when it's open.
    socket.onopen = () => socket.close()
    socket.close()
    this.socket = undefined
  }

  /** Sends a ping if nothing arrives for a minute, and reconnects if there is no response for another minute. */
  private restartKeepAlive() {
    this.startTimer(MINUTE_MS, () => {
      this.ping()
      this.startTimer(MINUTE_MS, () => this.reconnect())
    })
  }

  /**
   * Called when the user returns to the app. The system may have cut the connection in the background without a close
   * event, so test it with a ping.
   */
  private checkAfterResume() {
    if (!this.socket) return this.connectNow()
    this.ping()
    this.startTimer(RESUME_TIMEOUT_MS, () => this.reconnect())
  }

  private startTimer(time: number, next: () => void) {
    clearTimeout(this.timer)
    this.timer = setTimeout(next, time)
  }
}
