import { AppState } from 'react-native'
import { network } from '@/platform/network'

const PING = '{"heartBeat":"ping"}'
const PONG = '{"heartBeat":"pong"}'
const SECOND = 1000
const MINUTE = 60_000
/** What is not answered by then has probably been lost. */
const ANSWER_TIME = 10_000
/** The same for who comes back to the app and sees old messages. */
const RETURN_TIME = 5000
/** What has not opened by then never will. */
const OPENING_TIME = 20_000
/** The line was fine when a connection has lasted so long: whom the service doesn't let in hears so at once. */
const GOOD_TIME = 2000
/** Between two attempts. */
const LONGEST_WAIT = 30_000

interface Listener {
  /** Called whenever it begins to connect: nothing more comes over the former connection. */
  onConnect(): void
  onText(text: string): void
  /** Called when one attempt after the other fails, and the next one has to wait. */
  onFail(): void
}

/** A socket that connects again by itself until its owner closes it. */
export class LiveSocket {
  private socket?: WebSocket
  /** What to do when each ping is answered, the oldest first. */
  private pings: (() => void)[] = []
  /** The next step: towards a ping while connected, towards the next connection otherwise. */
  private timer?: ReturnType<typeof setTimeout>
  /** When the present connection has opened. */
  private openedAt = Number.POSITIVE_INFINITY
  /** So many connections have broken, one right after the other. */
  private breaks = 0
  private forgetNetwork: () => void
  private appState = AppState.addEventListener('change', (state) => state === 'active' && this.check())

  constructor(
    /** Asked at each connection: there may be another host by then. */
    private getUrl: () => string,
    private listener: Listener,
  ) {
    this.connect()
    let isOffline = false
    this.forgetNetwork = network.subscribe((type) => {
      // The old connection is dead, though nobody may have noticed yet.
      if (isOffline && type !== 'none') this.connectNow()
      isOffline = type === 'none'
    })
  }

  /** Gives false, and forgets the text, while there is no connection. */
  send(text: string) {
    if (this.socket?.readyState !== WebSocket.OPEN) return false
    this.socket.send(text)
    return true
  }

  /** Calls back once the service has read all that was sent before. A line that doesn't answer in time is dead. */
  probe(onAnswer: () => void) {
    let isSilent = true
    const isSent = this.ping(() => {
      isSilent = false
      onAnswer()
    })
    if (isSent) this.expect(() => isSilent)
  }

  /** Takes a new connection when this one brings no answer in time, whatever else comes over it. */
  expect(isMissing: () => boolean) {
    const { socket } = this
    if (!socket) return
    setTimeout(() => {
      if (socket === this.socket && isMissing()) this.reconnect()
    }, ANSWER_TIME)
  }

  /** Somebody waits for the connection: the next attempt doesn't. */
  hurry() {
    if (!this.socket) this.connectNow()
  }

  close() {
    this.forgetNetwork()
    this.appState.remove()
    this.disconnect()
  }

  /**
   * Takes a new connection in place of one that is broken, or seems to be: a kitchen's wifi may have died long before
   * anybody closes the connection. It does so at once, and when that fails after 1 s, 2 s, 4 s and so on.
   */
  reconnect() {
    // The next attempt is on its way.
    if (!this.socket) return
    this.disconnect()
    if (performance.now() - this.openedAt >= GOOD_TIME) this.breaks = 0
    this.breaks++
    if (this.breaks === 1) return this.connect()
    this.wait(Math.min(SECOND * 2 ** (this.breaks - 2), LONGEST_WAIT), () => this.connect())
    this.listener.onFail()
  }

  /** There is new hope. If it fails, those after it come soon. */
  private connectNow() {
    this.breaks = 1
    this.connect()
  }

  private connect() {
    this.disconnect()
    this.listener.onConnect()
    const socket = new WebSocket(this.getUrl())
    this.socket = socket
    this.pings = []
    this.openedAt = Number.POSITIVE_INFINITY
    socket.onopen = () => {
      this.openedAt = performance.now()
      this.watch()
    }
    socket.onmessage = ({ data }) => {
      this.watch()
      if (data === PONG) this.pings.shift()?.()
      else this.listener.onText(data)
    }
    socket.onclose = () => this.reconnect()
    this.wait(OPENING_TIME, () => this.reconnect())
  }

  private ping(onPong = () => {}) {
    const isSent = this.send(PING)
    if (isSent) this.pings.push(onPong)
    return isSent
  }

  /** Nothing more is heard of the connection, even if it takes long to close. */
  private disconnect() {
    clearTimeout(this.timer)
    const { socket } = this
    if (!socket) return
    socket.onmessage = socket.onclose = null
    // A phone doesn't end one that is still to open.
    socket.onopen = () => socket.close()
    socket.close()
    this.socket = undefined
  }

  /** Asks for a sign of life after a minute of silence. When none comes within another one, it connects again. */
  private watch() {
    this.wait(MINUTE, () => {
      this.ping()
      this.wait(MINUTE, () => this.reconnect())
    })
  }

  /** The phone may have cut the connection without a word while another app was in front. */
  private check() {
    if (!this.socket) return this.connectNow()
    this.ping()
    this.wait(RETURN_TIME, () => this.reconnect())
  }

  private wait(time: number, next: () => void) {
    clearTimeout(this.timer)
    this.timer = setTimeout(next, time)
  }
}
