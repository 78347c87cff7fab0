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
const createPostEvent = (count: number, ...ids: number[]): LiveEvent => ({
  operate: 'comment',
  message: { count, data: createMessages(ids) },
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
  expect(FakeWebSocket.last.takeSent()).toEqual([{ operate: 'turnpage', id: 10, pageSize: 10 }])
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

test('provides the newest message until the list has been loaded that far', () => {
  const { stream } = openStream({ ...createPostEvent(25, ...range(1, 10)), lastMessage: createMessages([25])[0] })
  const last = () => stream.last?.last()?.get('key')
  expect(last()).toBe(25)
  FakeWebSocket.last.receiveEvent({ ...createPostEvent(26, 26), lastMessage: createMessages([26])[0] })
  expect(last()).toBe(26)
  stream.loadAll()
  FakeWebSocket.last.receiveEvent(createPageEvent(26, ...range(11, 26)))
  // Message 28 arrives before 27, which leaves a gap for a moment.
  FakeWebSocket.last.receiveEvent({ ...createPostEvent(28, 28), lastMessage: createMessages([28])[0] })
  expect(last()).toBeUndefined()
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

test('treats a page without new messages as the last one', () => {
  const { stream } = openStream(createPostEvent(12, ...range(1, 11)))
  stream.loadAll()
  FakeWebSocket.last.receiveEvent(createPageEvent(12, 11))
  expect(countUnloadedMessages(stream.list)).toBe(0)

  FakeWebSocket.last.break()
  const { last } = FakeWebSocket
  last.open()
  last.receiveEvent(createPostEvent(12, ...range(1, 5)))
  last.receiveEvent(createPageEvent(12, 10))
  // The rest is loaded again, because messages may have changed while the app was disconnected.
  expect(last.takeSent()).toMatchObject([{ id: 10 }, { id: 5 }])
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
    last.receiveEvent(createCommentEvent(12, ...createMessages([1, 2])))
    expect(last.takeSent()).toMatchObject([{ operate: 'turnpage' }])
    last.receiveEvent({
      ...createCommentEvent(12, ...createMessages(range(3, 11)), createPost(12, '到了')),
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

  test('doesn’t mistake another message for a lost post', async () => {
    const others = [createPost(3, '好', { clientId: 8 }), createPost(4, '好的'), createPost(5, '好', { textType: 3 })]
    // A message with the same text exists already, but isn't loaded yet.
    const { post } = openStreamAsTeacher({
      ...createCommentEvent(2, createPost(1, '欢迎')),
      lastMessage: createPost(2, '好'),
    })
    const lost = post('好')
    FakeWebSocket.last.receiveEvent({
      ...createPostEvent(2, 2),
      operate: 'turnpage',
      message: { count: 2, data: [createPost(2, '好')] },
    })
    // The last two of the other messages are from the same user, on another phone.
    others.forEach((other, index) => {
      FakeWebSocket.last.receiveEvent(createCommentEvent(3 + index, other))
    })
    FakeWebSocket.last.break()
    FakeWebSocket.last.open()
    FakeWebSocket.last.receiveEvent(createCommentEvent(5, createPost(1, '欢迎'), createPost(2, '好'), ...others))
    expect(FakeWebSocket.last.takeSent()).toMatchObject([{ text: '好' }])
    FakeWebSocket.last.receiveEvent(createCommentEvent(6, createPost(6, '好')))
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
    FakeWebSocket.last.receiveText(PONG)
    expect(await changed).toBe(true)
  })

  test('doesn’t mistake another message for a post that the server hasn’t handled yet', async () => {
    const { stream, post } = openStreamAsTeacher(createPostEvent(1, 1))
    post('一')
    const arrived = jest.fn()
    stream.write({ text: '二', textType: 1 }).then(arrived)
    // Answer the ping that followed the first post. Now the second post is sent.
    FakeWebSocket.last.receiveText(PONG)
    FakeWebSocket.last.receiveEvent(createCommentEvent(2, createPost(2, '另一部手机说的')))
    // Answer a ping that was sent before the second post, so it doesn't confirm that post.
    FakeWebSocket.last.receiveText(PONG)
    await Promise.resolve()
    expect(arrived).not.toHaveBeenCalled()
    FakeWebSocket.last.receiveEvent(createCommentEvent(3, createPost(3, '二')))
    await Promise.resolve()
    expect(arrived).toHaveBeenCalledWith(true)
  })

  test('confirms a post after a reconnect while a long lecture is still loading over a slow connection', async () => {
    const { stream, post } = openStreamAsTeacher(createPostEvent(250, ...range(1, 250)))
    FakeWebSocket.last.break()
    const { last } = FakeWebSocket
    last.open()
    last.receiveEvent(createPostEvent(250, ...range(1, 10)))
    const arrived = post('继续')
    expect(last.takeSent()).toMatchObject([{ id: 249, pageSize: 50 }, { text: '继续' }])
    last.receiveEvent({ ...createPostEvent(252), lastMessage: createPost(252, '继续') })
    expect(await arrived).toBe(true)
    // Somebody else has posted while the app was disconnected.
    last.receiveEvent({
      ...createCommentEvent(252, ...createMessages([250]), createPost(251, '听得到吗'), createPost(252, '继续')),
      operate: 'turnpage',
    })
    const newest = stream.list.data.takeLast(3).map((row) => row.get('text'))
    expect(newest.toJS()).toEqual(['第250条', '听得到吗', '继续'])
    expect(last.takeSent()).toMatchObject([{ id: 10, pageSize: 50 }])
    jest.advanceTimersByTime(4000)
    last.receiveEvent(createPageEvent(252, ...range(11, 60)))
    expect(last.takeSent()).toMatchObject([{ id: 60, pageSize: 25 }])
    // This page never arrives.
    jest.advanceTimersByTime(10_000)
    FakeWebSocket.last.open()
    FakeWebSocket.last.receiveEvent(createPostEvent(252, ...range(1, 10)))
    expect(FakeWebSocket.last.takeSent()).toMatchObject([{ id: 251, pageSize: 10 }])
  })

  test('resends a lost post before a long lecture has been loaded again', async () => {
    const { post } = openStreamAsTeacher(createPostEvent(250, ...range(1, 250)))
    post('还在吗')
    FakeWebSocket.last.break()
    const { last } = FakeWebSocket
    last.open()
    last.receiveEvent(createPostEvent(251, ...range(1, 10)))
    last.receiveEvent(createPageEvent(251, 250, 251))
    expect(last.takeSent()).toMatchObject([{ id: 249 }, { id: 251 }])
    // The server may leave out an empty list.
    last.receiveEvent({ operate: 'turnpage', message: { count: 251 } })
    expect(last.takeSent()).toMatchObject([{ id: 10 }, { text: '还在吗' }])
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

  test('changes the newest message and inserts one before it while the list isn’t loaded that far', async () => {
    const { stream, write } = openStreamAsTeacher({
      ...createPostEvent(250, ...range(1, 10)),
      lastMessage: createPost(250, '好'),
    })
    const { last } = FakeWebSocket
    const content = { text: '先预热', textType: 1 }
    const changes = [
      write({ operate: 'insertMsg', id: 250, ...content }),
      write({ operate: 'change', id: 250, ...content }),
    ]
    last.receiveEvent({ operate: 'insertMsg', id: 250, message: { count: 251, data: [createPost(251, '先预热')] } })
    last.receiveEvent(createPageEvent(251, ...range(11, 20)))
    const newest = () => stream.last?.map((row) => row.get('key')).toArray()
    expect(newest()).toEqual([251, 250])
    last.receiveEvent({ ...createPostEvent(252), lastMessage: createPost(252, '加油', { clientId: 8 }) })
    last.receiveEvent({ operate: 'change', id: 250, ...content })
    for (const _ of changes) last.receiveText(PONG)
    expect(await Promise.all(changes)).toEqual([true, true])
    expect(newest()).toEqual([251, 250, 252])
  })

  test('recognizes after a reconnect that the only message was revoked', async () => {
    const { write } = openStreamAsTeacher({
      ...createCommentEvent(1, createPost(1, '早')),
      lastMessage: createPost(1, '早'),
    })
    const revoked = write({ operate: 'revoke', id: 1 })
    FakeWebSocket.last.break()
    FakeWebSocket.last.open()
    FakeWebSocket.last.receiveEvent(createCommentEvent(0))
    expect(await revoked).toBe(true)
  })

  test('doesn’t report a message as revoked just because it isn’t loaded after a reconnect', async () => {
    const { stream, write } = openStreamAsTeacher({
      ...createPostEvent(20, ...range(1, 10)),
      lastMessage: createPost(20, '好'),
    })
    stream.loadAll()
    const revoked = write({ operate: 'revoke', id: 20 })
    FakeWebSocket.last.break()
    FakeWebSocket.last.open()
    FakeWebSocket.last.receiveEvent({ ...createPostEvent(21, ...range(1, 10)), lastMessage: createPost(21, '加油') })
    FakeWebSocket.last.receiveEvent(createPageEvent(21, ...range(11, 21)))
    expect(await revoked).toBe(false)
  })

  test('reports a rejected command, and doesn’t mistake it for a rejected page', async () => {
    const { stream, post, write } = openStreamAsTeacher(createPostEvent(250, ...range(1, 250)))
    FakeWebSocket.last.break()
    const { last } = FakeWebSocket
    last.open()
    last.receiveEvent(createPostEvent(250, ...range(1, 10)))
    const refused = post('广告')
    last.takeSent()
    last.receiveText('{"code":1,"msg":"内容不合适"}')
    expect(await refused).toBe(false)
    // Somebody else has already revoked the message.
    const late = write({ operate: 'revoke', id: 250 })
    last.takeSent()
    last.receiveEvent({ operate: 'revoke', id: 250, sysMessage: '已撤销' })
    last.receiveText('{"code":1,"msg":"这条消息已经撤回"}')
    expect(await late).toBe(false)
    stream.loadMore()
    expect(last.takeSent()).toEqual([])
  })

  test('gives up on a post after sending it three times without a confirmation', async () => {
    const { post } = openStreamAsTeacher(createPostEvent(1, 1))
    const changed = post('五元一斤')
    for (const id of [2, 3, 4]) {
      const { last } = FakeWebSocket
      expect(last.takeSent()).toMatchObject([{ text: '五元一斤' }])
      last.receiveEvent(createCommentEvent(id, createPost(id, '*元一斤')))
      jest.advanceTimersByTime(10_000)
      FakeWebSocket.last.open()
      FakeWebSocket.last.receiveEvent(
        createCommentEvent(id, ...range(1, id).map((each) => createPost(each, '*元一斤'))),
      )
    }
    expect(await changed).toBe(false)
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

  test('resends a failed post over a working connection, and doesn’t mistake later messages for it', async () => {
    const { stream } = openStreamAsTeacher(createCommentEvent(2, ...createMessages([1]), createPost(2, '后来说的')))
    const arrived = jest.fn()
    stream.write({ text: '先说的', textType: 1 }, 1).then(arrived)
    jest.advanceTimersByTime(10_000)
    expect(FakeWebSocket.all).toHaveLength(2)
    FakeWebSocket.last.open()
    FakeWebSocket.last.receiveEvent(createCommentEvent(2, ...createMessages([1]), createPost(2, '后来说的')))
    expect(FakeWebSocket.last.takeSent()).toMatchObject([{ text: '先说的' }])
    FakeWebSocket.last.receiveText(PONG)
    await Promise.resolve()
    expect(arrived).not.toHaveBeenCalled()
    FakeWebSocket.last.receiveEvent(createCommentEvent(3, createPost(3, '先说的')))
    await Promise.resolve()
    expect(arrived).toHaveBeenCalledWith(true)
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
    insert()
    expect(FakeWebSocket.last.takeSent()).toMatchObject([{ text: '开始' }])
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

test('continues the old list after a reconnect, and shows it until the new one is as long', async () => {
  const { stream, shown } = openStream(createPostEvent(30, ...range(1, 10)))
  stream.loadMore()
  FakeWebSocket.last.receiveEvent(createPageEvent(30, ...range(11, 20)))
  FakeWebSocket.last.break()
  const { last } = FakeWebSocket
  last.open()
  // The user scrolls to the end of the list.
  stream.loadMore()
  expect(last.takeSent()).toEqual([])
  // Message 2 was revoked in the meantime.
  last.receiveEvent(createPostEvent(29, 1, ...range(3, 11)))
  expect(shown()).toEqual(range(1, 20))
  expect(last.takeSent()).toEqual([{ operate: 'turnpage', id: 19, pageSize: 10 }])
  last.receiveEvent(createPageEvent(29, ...range(20, 30)))
  expect(shown()).toEqual(range(1, 30))
  expect(last.takeSent()).toEqual([{ operate: 'turnpage', id: 11, pageSize: 19 }])
  last.receiveEvent(createPageEvent(29, ...range(12, 30)))
  expect(shown()).toEqual([1, ...range(3, 30)])
})

test('keeps all loaded messages if one was inserted before them while disconnected', () => {
  const { shown } = openStream(createPostEvent(30, ...range(1, 10)))
  FakeWebSocket.last.break()
  const { last } = FakeWebSocket
  last.open()
  last.receiveEvent(createPostEvent(31, 31, ...range(1, 9)))
  expect(shown()).toEqual(range(1, 10))
  last.receiveEvent(createPageEvent(31, ...range(10, 19)))
  expect(shown()).toEqual([31, ...range(1, 19)])
})

test('removes the last loaded message if it was revoked while disconnected', () => {
  const { shown } = openStream(createPostEvent(90, ...range(1, 10)))
  FakeWebSocket.last.break()
  const { last } = FakeWebSocket
  last.open()
  last.receiveEvent(createPostEvent(89, ...range(1, 9), 11))
  last.receiveEvent(createPageEvent(89, ...range(11, 20)))
  expect(shown()).toEqual([...range(1, 9), ...range(11, 20)])
  // The second request reloads messages that are already shown. The ones after 20 are loaded when the user scrolls.
  expect(last.takeSent()).toMatchObject([{ id: 9 }, { id: 11 }])
})

test('shows the new messages after one page if all old ones were removed while disconnected', () => {
  const { stream, shown } = openStream(createPostEvent(30, ...range(1, 30)))
  stream.loadAll()
  FakeWebSocket.last.break()
  const { last } = FakeWebSocket
  last.open()
  last.receiveEvent(createPostEvent(45, ...range(101, 110)))
  expect(last.takeSent()).toMatchObject([{ id: 29, pageSize: 50 }])
  last.receiveEvent(createPageEvent(45, ...range(101, 145)))
  expect(shown()).toEqual(range(101, 145))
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

test('reconnects to the other host if the current one fails', async () => {
  const { stream } = openStream()
  jest.spyOn(http, '_checkApi').mockImplementation(async () => {
    http._host = API_HOST_1
  })
  FakeWebSocket.last.break()
  FakeWebSocket.last.break()
  await jest.advanceTimersByTimeAsync(0)
  expect(FakeWebSocket.last.url).toBe(`${API_HOST_1.replace('http', 'ws')}/live/teacher?educationCourseId=12`)
  stream.close()
})
