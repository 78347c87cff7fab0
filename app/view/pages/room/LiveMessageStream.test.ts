import NetInfo from '@react-native-community/netinfo'
import { AppState } from 'react-native'
import { http } from '@/core/http/http'
import { API_HOST_1 } from '@/core/router/hosts'
import { loginClientModel } from '@/core/session/loginClientModel'
import { message } from '@/core/util/message'
import { LiveMessageStream } from './LiveMessageStream'
import { countUnloadedMessages, type LiveEvent } from './messageList'

jest.mock('@/core/util/message')

const MINUTE_MS = 60_000
const PONG = '{"heartBeat":"pong"}'
const TEACHER_ID = 7

/** A fake WebSocket. The test acts as the server: it opens and breaks the connection, and sends events. */
class FakeWebSocket {
  static readonly OPEN = 1
  static all: FakeWebSocket[] = []
  static get last() {
    return FakeWebSocket.all.at(-1) as FakeWebSocket
  }

  readyState = 0
  onopen?: () => void
  onmessage?: (event: { data: string }) => void
  onclose?: () => void
  /** What the app has sent since the last call of `takeSent`, except pings. */
  private sent: string[] = []
  pings = 0

  constructor(readonly url: string) {
    FakeWebSocket.all.push(this)
  }
  send(text: string) {
    if (text === '{"heartBeat":"ping"}') this.pings++
    else this.sent.push(text)
  }
  close() {
    this.readyState = 3
  }

  open() {
    this.readyState = FakeWebSocket.OPEN
    this.onopen?.()
  }
  break() {
    this.readyState = 3
    this.onclose?.()
  }
  receiveText(data: string) {
    this.onmessage?.({ data })
  }
  receiveEvent(data: LiveEvent) {
    this.receiveText(JSON.stringify({ code: 0, msg: '', data }))
  }
  takeSent() {
    return this.sent.splice(0).map((text) => JSON.parse(text))
  }
}

const createMessages = (ids: number[]) =>
  ids.map((id) => ({ educationCourseTeacherMessageId: id, clientId: TEACHER_ID, text: `第${id}条` }))
const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index)
/** Creates the event for new messages. The id of the newest one is the number of messages in the room. */
const createPostEvent = (count: number, ...ids: number[]): LiveEvent => ({
  operate: 'comment',
  message: { count, data: createMessages(ids) },
  lastMessage: createMessages([count])[0],
})
const createPageEvent = (count: number, ...ids: number[]) => ({
  ...createPostEvent(count, ...ids),
  operate: 'turnpage',
})

function openStream(...first: LiveEvent[]) {
  const stream = new LiveMessageStream(
    '/live/teacher?educationCourseId=12',
    { idField: 'educationCourseTeacherMessageId' },
    jest.fn(),
  )
  stream.open()
  FakeWebSocket.last.open()
  for (const event of first) FakeWebSocket.last.receiveEvent(event)
  const shown = () => stream.list.data.map((row) => row.get('sysMessage') ?? row.get('key')).toArray()
  return { stream, shown }
}

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  FakeWebSocket.all = []
  global.WebSocket = FakeWebSocket as never
})

test('applies each event to the list once, even if it arrives twice', () => {
  const { stream, shown } = openStream(createPostEvent(3, 1, 2, 3))
  const steps: [LiveEvent, unknown[]][] = [
    [createPostEvent(4, 4), [1, 2, 3, 4]],
    [{ operate: 'revoke', id: 2, sysMessage: '已撤销' }, [1, '已撤销', 3, 4]],
    [{ operate: 'insertMsg', id: 3, message: { count: 4, data: createMessages([5]) } }, [1, '已撤销', 5, 3, 4]],
    [{ operate: 'change', id: 1, text: 'a.jpg', textType: 3 }, [1, '已撤销', 5, 3, 4]],
    [{ operate: 'revoke', id: 99, sysMessage: '已撤销' }, [1, '已撤销', 5, 3, 4]],
  ]
  for (const [event, expected] of steps) {
    for (const _ of ['once', 'twice']) FakeWebSocket.last.receiveEvent(event)
    expect(shown()).toEqual(expected)
    expect(countUnloadedMessages(stream.list)).toBe(0)
  }
  expect(stream.list.data.first()?.toJS()).toMatchObject({ text: 'a.jpg', textType: 3 })
})

test('shows a new message after loading all earlier ones, one page at a time', () => {
  const { stream, shown } = openStream({ operate: 'login' }, createPostEvent(25, ...range(1, 10)))
  FakeWebSocket.last.receiveEvent(createPostEvent(26, 26))
  expect(shown()).toEqual(range(1, 10))
  stream.loadMore()
  stream.loadMore()
  expect(FakeWebSocket.last.takeSent()).toEqual([{ operate: 'turnpage', id: 10, pageSize: 100 }])
  FakeWebSocket.last.receiveEvent(createPageEvent(26, ...range(11, 20)))
  expect(FakeWebSocket.last.takeSent()).toEqual([])
  expect(shown()).toEqual(range(1, 20))

  // When the user posts, all messages are loaded. Message 28 arrives before 27, but is shown after it.
  stream.loadAll()
  FakeWebSocket.last.receiveEvent(createPageEvent(26, ...range(21, 26)))
  FakeWebSocket.last.receiveEvent(createPostEvent(28, 28))
  expect(shown()).toEqual(range(1, 26))
  FakeWebSocket.last.receiveEvent(createPageEvent(28, 27, 28))
  FakeWebSocket.last.receiveEvent(createPostEvent(28, 27))
  expect(shown()).toEqual(range(1, 28))
})

test('provides the newest messages until the list has been loaded that far', () => {
  const { stream } = openStream(createPostEvent(25, ...range(1, 10)))
  const newest = () => stream.last?.map((row) => row.get('sysMessage') ?? row.get('key')).toArray()
  expect(newest()).toEqual([25])
  FakeWebSocket.last.receiveEvent(createPostEvent(26, 26))
  FakeWebSocket.last.receiveEvent({ operate: 'revoke', id: 25, sysMessage: '已撤销' })
  expect(newest()).toEqual(['已撤销', 26])

  FakeWebSocket.last.break()
  FakeWebSocket.last.open()
  FakeWebSocket.last.receiveEvent(createPostEvent(30, ...range(1, 10)))
  expect(newest()).toEqual([30])
  stream.loadAll()
  FakeWebSocket.last.receiveEvent(createPageEvent(30, ...range(11, 30)))
  // Message 32 arrives before 31, which leaves a gap for a moment.
  FakeWebSocket.last.receiveEvent(createPostEvent(32, 32))
  expect(newest()).toBeUndefined()
})

test('reads null as a missing value', () => {
  const { stream, shown } = openStream({ operate: 'comment', message: { count: 0, data: null as never } })
  const [voiceMessage] = createMessages([1])
  const notHeard = { ...voiceMessage, messageClient: null as never }
  FakeWebSocket.last.receiveEvent({ operate: 'comment', message: { count: 1, data: [notHeard] } })
  expect(shown()).toEqual([1])
  stream.apply({ operate: 'heard', id: 1, state: 1 })
  expect(stream.list.data.first()?.getIn(['messageClient', 'state'])).toBe(1)
})

test('accepts numbers that arrive as strings', () => {
  const { shown } = openStream(createPostEvent(0))
  const data = { operate: 'comment', message: { count: '1', data: [{ educationCourseTeacherMessageId: '1' }] } }
  FakeWebSocket.last.receiveText(JSON.stringify({ code: '0', msg: '', data }))
  expect(shown()).toEqual([1])
})

test('shows the lecture from its start if somebody posts before the first messages arrive', () => {
  const { stream, shown } = openStream(createPostEvent(25, 25))
  expect(shown()).toEqual([])
  expect(stream.last?.map((row) => row.get('key')).toArray()).toEqual([25])
  FakeWebSocket.last.receiveEvent(createPostEvent(25, ...range(1, 10)))
  expect(shown()).toEqual(range(1, 10))
  stream.loadAll()
  FakeWebSocket.last.receiveEvent(createPageEvent(25, ...range(11, 25)))
  expect(shown()).toEqual(range(1, 25))
})

test('treats a page without new messages as the last one', () => {
  const { stream } = openStream(createPostEvent(12, ...range(1, 11)))
  stream.loadAll()
  FakeWebSocket.last.receiveEvent(createPageEvent(12, 11))
  expect(countUnloadedMessages(stream.list)).toBe(0)
})

test('requests a page again if the message before it was revoked in the meantime', () => {
  const { stream, shown } = openStream(createPostEvent(25, ...range(1, 10)))
  const { last } = FakeWebSocket
  stream.loadAll()
  last.receiveEvent({ operate: 'revoke', id: 10, sysMessage: '已撤销' })
  // The server doesn't know message 10 anymore, and sends the first page.
  last.receiveEvent(createPageEvent(24, ...range(1, 9)))
  expect(last.takeSent()).toMatchObject([{ id: 10 }, { id: 9 }])
  last.receiveEvent(createPageEvent(24, ...range(11, 25)))
  expect(shown()).toEqual([...range(1, 9), '已撤销', ...range(11, 25)])
})

describe('sending commands', () => {
  const createPost = (id: number, text: string, more: object = {}) => ({
    ...createMessages([id])[0],
    text,
    textType: 1,
    ...more,
  })
  const createCommentEvent = (count: number, ...data: object[]): LiveEvent => ({
    operate: 'comment',
    message: { count, data },
    lastMessage: data.at(-1),
  })
  const openStreamAsTeacher = (...first: LiveEvent[]) => {
    new loginClientModel().set({ clientId: TEACHER_ID })
    const { stream } = openStream(...first)
    /** Sends a command and answers the ping that checks the connection first. */
    const write: typeof stream.write = (...args) => {
      const done = stream.write(...args)
      FakeWebSocket.last.receiveText(PONG)
      return done
    }
    return { stream, write, post: (text: string) => write({ text, textType: 1 }) }
  }
  const messages = () => jest.mocked(message).mock.calls.flat()

  test('reports whether a post was saved, and resends posts that were lost with the connection', async () => {
    const { post } = openStreamAsTeacher(createPostEvent(1, 1))
    const arrived = post('收到')
    FakeWebSocket.last.receiveEvent(createCommentEvent(2, createPost(2, '收到')))
    expect(await arrived).toBe(true)

    const refused = post('广告')
    FakeWebSocket.last.receiveText('{"code":1,"msg":"内容不合适"}')
    expect(await refused).toBe(false)

    const posts = [post('到了'), post('没到')]
    // The server doesn't respond for ten seconds. It has received only the first one of these posts.
    jest.advanceTimersByTime(10_000)
    const { last } = FakeWebSocket
    last.open()
    last.receiveEvent(createPostEvent(12, ...range(1, 10)))
    expect(last.takeSent()).toMatchObject([{ operate: 'turnpage' }])
    last.receiveEvent({
      ...createCommentEvent(12, createPost(11, '到了'), createPost(12, '继续')),
      operate: 'turnpage',
    })
    expect(last.takeSent()).toMatchObject([{ text: '没到' }])
    last.receiveEvent(createCommentEvent(13, createPost(13, '没到')))
    expect(await Promise.all(posts)).toEqual([true, true])
    expect(messages()).toEqual(['内容不合适'])
  })

  test('looks for a lost post only when the first messages have arrived, not after an earlier event', async () => {
    const { stream, post } = openStreamAsTeacher({ operate: 'login' }, createPostEvent(2, 1, 2))
    const arrived = post('到了')
    FakeWebSocket.last.break()
    const { last } = FakeWebSocket
    last.open()
    last.takeSent()
    last.receiveEvent({ operate: 'login' })
    last.receiveEvent({ operate: 'revoke', id: 2, sysMessage: '已撤销' })
    expect(stream.list.data.map((row) => row.get('sysMessage') ?? row.get('key')).toArray()).toEqual([1, '已撤销'])
    expect(last.takeSent()).toEqual([])
    last.receiveEvent(createCommentEvent(2, ...createMessages([1]), createPost(3, '到了')))
    expect(await arrived).toBe(true)
    expect(last.takeSent()).toEqual([])
  })

  test.each([
    ['an earlier one with the same text', createPost(2, '好')],
    ['one from somebody else', createPost(3, '好', { clientId: 8 })],
    ['one with another text, which the user has posted from another phone', createPost(3, '继续')],
  ])('doesn’t mistake another message for a lost post: %s', async (_title, other) => {
    const { post } = openStreamAsTeacher(createCommentEvent(2, createPost(1, '欢迎'), createPost(2, '好')))
    const lost = post('好')
    FakeWebSocket.last.break()
    FakeWebSocket.last.open()
    FakeWebSocket.last.receiveEvent(createCommentEvent(2, createPost(1, '欢迎'), other))
    expect(FakeWebSocket.last.takeSent()).toMatchObject([{ text: '好' }])
    FakeWebSocket.last.receiveEvent(createCommentEvent(4, createPost(4, '好')))
    expect(await lost).toBe(true)
  })

  test('sends nothing over a dead connection, which might deliver the post later in addition to a retry', async () => {
    const { stream } = openStreamAsTeacher(createPostEvent(1, 1))
    const { last: dead } = FakeWebSocket
    const arrived = stream.write({ text: '还在吗', textType: 1 })
    jest.advanceTimersByTime(10_000)
    expect(dead.takeSent()).toEqual([])
    FakeWebSocket.last.open()
    FakeWebSocket.last.receiveEvent(createPostEvent(1, 1))
    expect(FakeWebSocket.last.takeSent()).toMatchObject([{ text: '还在吗' }])
    FakeWebSocket.last.receiveEvent(createCommentEvent(2, createPost(2, '还在吗')))
    expect(await arrived).toBe(true)
  })

  test('recognizes a post whose text the server has changed', async () => {
    const { post } = openStreamAsTeacher(createPostEvent(1, 1))
    const changed = post('五元一斤')
    FakeWebSocket.last.receiveEvent(createCommentEvent(2, createPost(2, '*元一斤')))
    expect(await changed).toBe(true)
  })

  test('confirms a post in an empty room, and after a reconnect while a long lecture is still loading', async () => {
    const { post } = openStreamAsTeacher({ operate: 'comment', message: { count: 0 } })
    const first = post('早')
    FakeWebSocket.last.receiveEvent(createCommentEvent(1, createPost(1, '早')))
    expect(await first).toBe(true)
    FakeWebSocket.last.break()
    const { last } = FakeWebSocket
    last.open()
    last.receiveEvent(createPostEvent(250, ...range(1, 10)))
    const arrived = post('继续')
    expect(last.takeSent()).toMatchObject([{ id: 10 }, { text: '继续' }])
    last.receiveEvent(createCommentEvent(251, createPost(251, '继续')))
    expect(await arrived).toBe(true)
  })

  test('revokes and changes messages while the lecture is loading again, and shows the result at once', async () => {
    const { stream, write } = openStreamAsTeacher(createPostEvent(250, ...range(1, 250)))
    FakeWebSocket.last.break()
    const { last } = FakeWebSocket
    last.open()
    last.receiveEvent(createPostEvent(250, ...range(1, 10)))
    const changes = [
      write({ operate: 'revoke', id: 240 }),
      write({ operate: 'change', id: 241, text: '二', textType: 1 }),
    ]
    last.receiveEvent({ operate: 'revoke', id: 240, sysMessage: '已撤销' })
    last.receiveEvent({ operate: 'change', id: 241, text: '二', textType: 1 })
    for (const _ of changes) last.receiveText(PONG)
    expect(await Promise.all(changes)).toEqual([true, true])
    const shown = stream.list.data.slice(239, 241).map((row) => row.get('sysMessage') ?? row.get('text'))
    expect(shown.toJS()).toEqual(['已撤销', '二'])
  })

  test('reports a rejected command, and doesn’t mistake it for a rejected page', async () => {
    const { post } = openStreamAsTeacher(createPostEvent(250, ...range(1, 250)))
    FakeWebSocket.last.break()
    const { last } = FakeWebSocket
    last.open()
    last.receiveEvent(createPostEvent(250, ...range(1, 10)))
    const refused = post('广告')
    last.takeSent()
    last.receiveText('{"code":1,"msg":"内容不合适"}')
    expect(await refused).toBe(false)
    last.receiveEvent(createPageEvent(250, ...range(11, 250)))
    expect(last.takeSent()).toEqual([])
  })

  test('gives up on a post after the connection has broken three times', async () => {
    const { post } = openStreamAsTeacher(createPostEvent(1, 1))
    const lost = post('五元一斤')
    for (const _ of range(1, 3)) {
      expect(FakeWebSocket.last.takeSent()).toMatchObject([{ text: '五元一斤' }])
      jest.advanceTimersByTime(10_000)
      FakeWebSocket.last.open()
      FakeWebSocket.last.receiveEvent(createPostEvent(1, 1))
    }
    expect(await lost).toBe(false)
    expect(FakeWebSocket.last.takeSent()).toEqual([])
  })

  test('resends posts from an earlier run of the app only if the lecture doesn’t contain them', async () => {
    const { write } = openStreamAsTeacher()
    const posts = ['到了', '没到'].map((text) => write({ text, textType: 1 }, 1))
    expect(FakeWebSocket.last.takeSent()).toEqual([])
    FakeWebSocket.last.receiveEvent(createCommentEvent(2, ...createMessages([1]), createPost(2, '到了')))
    expect(FakeWebSocket.last.takeSent()).toMatchObject([{ text: '没到' }])
    FakeWebSocket.last.receiveEvent(createCommentEvent(3, createPost(3, '没到')))
    expect(await Promise.all(posts)).toEqual([true, true])
  })

  test('reports a change as failed after 20 seconds, and doesn’t repeat it if the server has made it', async () => {
    const { write } = openStreamAsTeacher(createPostEvent(1, 1))
    const insert = () => write({ operate: 'insertMsg', id: 1, text: '开始', textType: 1 })
    const lost = insert()
    for (const id of [2, 3, 4]) {
      jest.advanceTimersByTime(3000)
      FakeWebSocket.last.receiveEvent(createCommentEvent(id, createPost(id, '加油', { clientId: 8 })))
    }
    expect(FakeWebSocket.all).toHaveLength(1)
    jest.advanceTimersByTime(1000)
    expect(FakeWebSocket.all).toHaveLength(2)
    jest.advanceTimersByTime(10_000)
    expect(await lost).toBe(false)
    expect(messages()).toEqual(['还不知道是否发送成功，请稍后重试'])

    FakeWebSocket.last.open()
    const again = insert()
    FakeWebSocket.last.receiveEvent(createCommentEvent(5, createPost(5, '开始'), ...createMessages([1, 2, 3, 4])))
    expect(await again).toBe(true)
    expect(FakeWebSocket.last.takeSent()).toEqual([])
  })

  test('keeps a post without a connection, and sends it after reconnecting', async () => {
    const { post } = openStreamAsTeacher(createPostEvent(1, 1))
    for (const _ of ['at once', 'in a minute']) FakeWebSocket.last.break()
    const waiting = post('听得见吗')
    const { last } = FakeWebSocket
    last.open()
    last.receiveEvent(createPostEvent(1, 1))
    expect(last.takeSent()).toMatchObject([{ text: '听得见吗' }])
    last.receiveEvent(createCommentEvent(2, createPost(2, '听得见吗')))
    expect(await waiting).toBe(true)
    expect(messages()).toEqual([])
  })
})

test('requests a page again over a new connection if there is no response', () => {
  const { stream } = openStream(createPostEvent(25, ...range(1, 10)))
  stream.loadMore()
  jest.advanceTimersByTime(9000)
  FakeWebSocket.last.receiveEvent(createPostEvent(26, 26))
  jest.advanceTimersByTime(1000)
  FakeWebSocket.last.open()
  FakeWebSocket.last.receiveEvent(createPostEvent(26, ...range(1, 10)))
  expect(FakeWebSocket.last.takeSent()).toMatchObject([{ operate: 'turnpage', id: 10 }])
})

test('after a reconnect, loads new messages first, and then all others again', () => {
  const { stream, shown } = openStream(createPostEvent(30, ...range(1, 10)))
  stream.loadAll()
  FakeWebSocket.last.receiveEvent(createPageEvent(30, ...range(11, 30)))
  FakeWebSocket.last.break()
  const { last } = FakeWebSocket
  last.open()
  // Message 2 was revoked in the meantime.
  last.receiveEvent(createPostEvent(32, 1, ...range(3, 11)))
  expect(shown()).toEqual(range(1, 30))
  expect(last.takeSent()).toMatchObject([{ id: 30 }])
  last.receiveEvent(createPageEvent(32, ...range(31, 33)))
  expect(shown()).toEqual(range(1, 33))
  expect(last.takeSent()).toMatchObject([{ id: 11 }])
  last.receiveEvent(createPageEvent(32, ...range(12, 33)))
  expect(shown()).toEqual([1, ...range(3, 33)])
  expect(last.takeSent()).toEqual([])
})

test('shows the newest post on the discussion wall first, and marks muted authors and answered posts', () => {
  const wall = new LiveMessageStream('', { idField: 'educationCourseStudentMessageId', isNewestFirst: true }, jest.fn())
  wall.open()
  const { last } = FakeWebSocket
  last.open()
  const posts = (count: number, ...ids: number[]) => ({
    message: { count, data: ids.map((id) => ({ educationCourseStudentMessageId: id, clientId: 70 + (id % 2) })) },
  })
  last.receiveEvent({ operate: 'comment', ...posts(4, 3, 2) })
  last.receiveEvent({ operate: 'comment', ...posts(5, 4) })
  wall.loadMore()
  last.receiveEvent({ operate: 'turnpage', ...posts(5, 1) })
  last.receiveEvent({ operate: 'onwall', id: 2 })
  for (const id of [71, 70, 70]) last.receiveEvent({ operate: 'forbid', id })
  const marks = wall.list.data.map((row) => [row.get('key'), row.get('isForbid'), row.get('isOnWall')])
  expect(marks.toJS()).toEqual([
    [4, 2, undefined],
    [3, 1, undefined],
    [2, 2, 1],
    [1, 1, undefined],
  ])
})

test('shows the user why a command was rejected, and ignores invalid messages', () => {
  const { shown } = openStream(createPostEvent(1, 1))
  for (const text of ['{"code":3,"msg":"不能撤销"}', 'noise', '{"heartBeat": "pong"}'])
    FakeWebSocket.last.receiveText(text)
  expect(jest.mocked(message).mock.calls).toEqual([['不能撤销'], [undefined]])
  expect(shown()).toEqual([1])
})

test('reconnects if the session of the connection has ended', () => {
  openStream(createPostEvent(1, 1))
  FakeWebSocket.last.receiveText('{"code":10001,"msg":"请先登录"}')
  expect(FakeWebSocket.all).toHaveLength(2)
})

test('sends a ping after a minute of silence, and reconnects if there is no response', () => {
  const { stream } = openStream()
  expect(FakeWebSocket.last.url).toMatch(/^ws:.*\/live\/teacher\?educationCourseId=12$/)
  jest.advanceTimersByTime(MINUTE_MS - 1)
  FakeWebSocket.last.receiveEvent(createPostEvent(0))
  jest.advanceTimersByTime(MINUTE_MS - 1)
  expect(FakeWebSocket.last.pings).toBe(0)
  jest.advanceTimersByTime(1)
  expect(FakeWebSocket.last.pings).toBe(1)
  FakeWebSocket.last.receiveText(PONG)
  jest.advanceTimersByTime(2 * MINUTE_MS - 1)
  expect(FakeWebSocket.all).toHaveLength(1)
  jest.advanceTimersByTime(1)
  expect(FakeWebSocket.all).toHaveLength(2)

  // The user returns from another app.
  const returnToApp = () => jest.mocked(AppState.addEventListener).mock.lastCall?.[1]('active')
  FakeWebSocket.last.open()
  returnToApp()
  FakeWebSocket.last.receiveText(PONG)
  jest.advanceTimersByTime(MINUTE_MS - 1)
  expect(FakeWebSocket.all).toHaveLength(2)
  returnToApp()
  jest.advanceTimersByTime(5000)
  expect(FakeWebSocket.all).toHaveLength(3)
  stream.close()
})

test('reconnects with growing delays, and at once when the network is back or the user returns', () => {
  const { stream } = openStream(createPostEvent(0))
  const connections = () => FakeWebSocket.all.length
  /** Breaks the current connection, and returns the number of seconds until the next attempt. */
  const countSeconds = () => {
    const former = connections()
    FakeWebSocket.last.break()
    let seconds = 0
    for (; connections() === former; seconds++) jest.advanceTimersByTime(1000)
    return seconds
  }
  expect(range(1, 8).map(countSeconds)).toEqual([0, 1, 2, 4, 8, 16, 30, 30])

  // A connection that is closed right after opening doesn't reset the delay.
  FakeWebSocket.last.open()
  expect(countSeconds()).toBe(30)
  // A connection that lasts two seconds resets the delay.
  FakeWebSocket.last.open()
  jest.advanceTimersByTime(2000)
  expect(range(1, 3).map(countSeconds)).toEqual([0, 1, 2])

  const report = jest.mocked(NetInfo.addEventListener).mock.lastCall?.[0] as unknown as (state: object) => void
  const retryTriggers = {
    network() {
      report({ type: 'none', isConnected: false })
      report({ type: 'wifi', isConnected: true })
    },
    return: () => jest.mocked(AppState.addEventListener).mock.lastCall?.[1]('active'),
    user: () => stream.open(),
  }
  for (const trigger of Object.values(retryTriggers)) {
    for (const _ of range(1, 3)) countSeconds()
    FakeWebSocket.last.break()
    const former = connections()
    trigger()
    expect(connections()).toBe(former + 1)
    expect(countSeconds()).toBe(1)
  }

  FakeWebSocket.last.break()
  stream.close()
  const former = connections()
  jest.advanceTimersByTime(5 * MINUTE_MS)
  expect(connections()).toBe(former)
})

test('abandons a connection that doesn’t open in time, and closes it if it opens later', () => {
  openStream()
  FakeWebSocket.last.break()
  const late = FakeWebSocket.last
  jest.advanceTimersByTime(20_000)
  jest.advanceTimersByTime(1000)
  expect(FakeWebSocket.all).toHaveLength(3)
  late.open()
  expect(late.readyState).toBe(3)
})

test('reconnects to the other host if the app has switched to it', () => {
  const { stream } = openStream()
  http._host = API_HOST_1
  FakeWebSocket.last.break()
  expect(FakeWebSocket.last.url).toBe(`${API_HOST_1.replace('http', 'ws')}/live/teacher?educationCourseId=12`)
  stream.close()
})
