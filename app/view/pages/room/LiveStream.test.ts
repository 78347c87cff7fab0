import NetInfo from '@react-native-community/netinfo'
import { AppState } from 'react-native'
import { http } from '@/core/http/http'
import { API_HOST_1 } from '@/core/router/hosts'
import { loginClientModel } from '@/core/session/loginClientModel'
import { message } from '@/core/util/message'
import { LiveStream } from './LiveStream'
import { countMissing, type LiveEvent } from './messageList'

jest.mock('@/core/util/message')

const MINUTE = 60_000
const PONG = '{"heartBeat":"pong"}'
const TEACHER = 7

/** A connection whose other end is the test. */
class ScriptedSocket {
  static readonly OPEN = 1
  static all: ScriptedSocket[] = []
  static get last() {
    return ScriptedSocket.all.at(-1) as ScriptedSocket
  }

  readyState = 0
  onopen?: () => void
  onmessage?: (event: { data: string }) => void
  onclose?: () => void
  /** What the app has sent and the test has not yet looked at. */
  private sent: string[] = []
  pings = 0

  constructor(readonly url: string) {
    ScriptedSocket.all.push(this)
  }
  send(text: string) {
    if (text === '{"heartBeat":"ping"}') this.pings++
    else this.sent.push(text)
  }
  close() {
    this.readyState = 3
  }

  open() {
    this.readyState = ScriptedSocket.OPEN
    this.onopen?.()
  }
  break() {
    this.readyState = 3
    this.onclose?.()
  }
  say(data: string) {
    this.onmessage?.({ data })
  }
  tell(data: LiveEvent) {
    this.say(JSON.stringify({ code: 0, msg: '', data }))
  }
  takeSent() {
    return this.sent.splice(0).map((text) => JSON.parse(text))
  }
}

/** Messages with these ids; "new" are the last of `count`. */
const rows = (ids: number[]) =>
  ids.map((id) => ({ educationCourseTeacherMessageId: id, clientId: TEACHER, text: `第${id}条` }))
const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index)
const news = (count: number, ...ids: number[]): LiveEvent => ({
  operate: 'comment',
  message: { count, data: rows(ids) },
})
const nextPage = (count: number, ...ids: number[]) => ({ ...news(count, ...ids), operate: 'turnpage' })

function enter(...first: LiveEvent[]) {
  const stream = new LiveStream(
    '/live/teacher?educationCourseId=12',
    { id: 'educationCourseTeacherMessageId' },
    jest.fn(),
  )
  stream.open()
  ScriptedSocket.last.open()
  for (const event of first) ScriptedSocket.last.tell(event)
  const shown = () => stream.list.data.map((row) => row.get('sysMessage') ?? row.get('key')).toArray()
  return { stream, shown }
}

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  ScriptedSocket.all = []
  global.WebSocket = ScriptedSocket as never
})

test('each event changes the list, and changes nothing when it comes again', () => {
  const { stream, shown } = enter(news(3, 1, 2, 3))
  const steps: [LiveEvent, unknown[]][] = [
    [news(4, 4), [1, 2, 3, 4]],
    [{ operate: 'revoke', id: 2, sysMessage: '已撤销' }, [1, '已撤销', 3, 4]],
    [{ operate: 'insertMsg', id: 3, message: { count: 4, data: rows([5]) } }, [1, '已撤销', 5, 3, 4]],
    [{ operate: 'change', id: 1, text: 'a.jpg', textType: 3 }, [1, '已撤销', 5, 3, 4]],
    [{ operate: 'revoke', id: 99, sysMessage: '已撤销' }, [1, '已撤销', 5, 3, 4]],
  ]
  for (const [event, expected] of steps) {
    for (const _ of ['once', 'twice']) ScriptedSocket.last.tell(event)
    expect(shown()).toEqual(expected)
    expect(countMissing(stream.list)).toBe(0)
  }
  expect(stream.list.data.first()?.toJS()).toMatchObject({ text: 'a.jpg', textType: 3 })
})

test('a new message waits until those before it are loaded, one page at a time', () => {
  const { stream, shown } = enter(news(25, ...range(1, 10)))
  ScriptedSocket.last.tell(news(26, 26))
  expect(shown()).toEqual(range(1, 10))
  stream.loadMore()
  stream.loadMore()
  expect(ScriptedSocket.last.takeSent()).toEqual([{ operate: 'turnpage', id: 10, pageSize: 10 }])
  ScriptedSocket.last.tell(nextPage(26, ...range(11, 20)))
  expect(ScriptedSocket.last.takeSent()).toEqual([])
  expect(shown()).toEqual(range(1, 20))

  // After an own post everything is loaded. Two posts that cross come in their order.
  stream.loadAll()
  ScriptedSocket.last.tell(nextPage(26, ...range(21, 26)))
  ScriptedSocket.last.tell(news(28, 28))
  expect(shown()).toEqual(range(1, 26))
  ScriptedSocket.last.tell(nextPage(28, 27, 28))
  ScriptedSocket.last.tell(news(28, 27))
  expect(shown()).toEqual(range(1, 28))
})

test('the newest message is there before those in between, as long as they have never been loaded', () => {
  const { stream } = enter({ ...news(25, ...range(1, 10)), lastMessage: rows([25])[0] })
  const last = () => stream.last?.last()?.get('key')
  expect(last()).toBe(25)
  ScriptedSocket.last.tell({ ...news(26, 26), lastMessage: rows([26])[0] })
  expect(last()).toBe(26)
  stream.loadAll()
  ScriptedSocket.last.tell(nextPage(26, ...range(11, 26)))
  // Two posts that cross leave a gap for a moment.
  ScriptedSocket.last.tell({ ...news(28, 28), lastMessage: rows([28])[0] })
  expect(last()).toBeUndefined()
})

test('a page without anything new is the last one', () => {
  const { stream } = enter(news(12, ...range(1, 11)))
  stream.loadAll()
  ScriptedSocket.last.tell(nextPage(12, 11))
  expect(countMissing(stream.list)).toBe(0)

  ScriptedSocket.last.break()
  const { last } = ScriptedSocket
  last.open()
  last.tell(news(12, ...range(1, 5)))
  last.tell(nextPage(12, 10))
  // What stood before the break may have changed.
  expect(last.takeSent()).toMatchObject([{ id: 10 }, { id: 5 }])
})

test('a page that was asked for after a message which is then revoked is asked for again', () => {
  const { stream, shown } = enter(news(25, ...range(1, 10)))
  const { last } = ScriptedSocket
  stream.loadAll()
  last.tell({ operate: 'revoke', id: 10, sysMessage: '已撤销' })
  // The service doesn't know message 10 any more, and begins anew.
  last.tell(nextPage(24, ...range(1, 9)))
  expect(last.takeSent()).toMatchObject([{ id: 10 }, { id: 9 }])
  last.tell(nextPage(24, ...range(11, 25)))
  expect(shown()).toEqual([...range(1, 9), '已撤销', ...range(11, 25)])
})

describe('who posts', () => {
  const said = (id: number, text: string, more: object = {}) => ({ ...rows([id])[0], text, textType: 1, ...more })
  const told = (count: number, ...data: object[]): LiveEvent => ({ operate: 'comment', message: { count, data } })
  const start = (...first: LiveEvent[]) => {
    new loginClientModel().set({ clientId: TEACHER })
    const { stream } = enter(...first)
    /** The line shows at once that it lives. */
    const write: typeof stream.write = (...args) => {
      const done = stream.write(...args)
      ScriptedSocket.last.say(PONG)
      return done
    }
    return { stream, write, post: (text: string) => write({ text, textType: 1 }) }
  }
  const messages = () => jest.mocked(message).mock.calls.flat()

  test('learns whether the service has the message; what was lost with the line goes again over the next one', async () => {
    const { post } = start(news(1, 1))
    const arrived = post('收到')
    ScriptedSocket.last.tell(told(2, said(2, '收到')))
    expect(await arrived).toBe(true)

    const refused = post('广告')
    ScriptedSocket.last.say('{"code":1,"msg":"内容不合适"}')
    expect(await refused).toBe(false)

    const posts = [post('到了'), post('没到')]
    // Nobody answers for ten seconds. Of these two the first had arrived.
    jest.advanceTimersByTime(10_000)
    const { last } = ScriptedSocket
    last.open()
    last.tell(told(12, ...rows([1, 2])))
    expect(last.takeSent()).toMatchObject([{ operate: 'turnpage' }])
    last.tell({ ...told(12, ...rows(range(3, 11)), said(12, '到了')), operate: 'turnpage' })
    expect(last.takeSent()).toMatchObject([{ text: '没到' }])
    last.tell(told(13, said(13, '没到')))
    expect(await Promise.all(posts)).toEqual([true, true])
    expect(messages()).toEqual(['内容不合适'])
  })

  test('is not told that another message is the one', async () => {
    const others = [said(3, '好', { clientId: 8 }), said(4, '好的'), said(5, '好', { textType: 3 })]
    // The same words stand among what has not been loaded yet.
    const { post } = start({ ...told(2, said(1, '欢迎')), lastMessage: said(2, '好') })
    const lost = post('好')
    ScriptedSocket.last.tell({ ...news(2, 2), operate: 'turnpage', message: { count: 2, data: [said(2, '好')] } })
    // The last two come from this user's other phone.
    others.forEach((other, index) => {
      ScriptedSocket.last.tell(told(3 + index, other))
    })
    ScriptedSocket.last.break()
    ScriptedSocket.last.open()
    ScriptedSocket.last.tell(told(5, said(1, '欢迎'), said(2, '好'), ...others))
    expect(ScriptedSocket.last.takeSent()).toMatchObject([{ text: '好' }])
    ScriptedSocket.last.tell(told(6, said(6, '好')))
    expect(await lost).toBe(true)
  })

  test('gives nothing to a dead line, which would bring it later beside a second try', async () => {
    const { stream } = start(news(1, 1))
    const { last: dead } = ScriptedSocket
    const arrived = stream.write({ text: '还在吗', textType: 1 })
    jest.advanceTimersByTime(10_000)
    expect(dead.takeSent()).toEqual([])
    ScriptedSocket.last.open()
    ScriptedSocket.last.tell(news(1, 1))
    expect(ScriptedSocket.last.takeSent()).toMatchObject([{ text: '还在吗' }])
    ScriptedSocket.last.tell(told(2, said(2, '还在吗')))
    expect(await arrived).toBe(true)
  })

  test('has a message that the service takes in other words, once it has read it', async () => {
    const { post } = start(news(1, 1))
    const changed = post('五元一斤')
    ScriptedSocket.last.tell(told(2, said(2, '*元一斤')))
    ScriptedSocket.last.say(PONG)
    expect(await changed).toBe(true)
  })

  test('doesn’t take another message for one that the service has yet to read', async () => {
    const { stream, post } = start(news(1, 1))
    post('一')
    const arrived = jest.fn()
    stream.write({ text: '二', textType: 1 }).then(arrived)
    // This tells that the first one has been read. The second one sets out.
    ScriptedSocket.last.say(PONG)
    ScriptedSocket.last.tell(told(2, said(2, '另一部手机说的')))
    // This was asked for before the second one had set out.
    ScriptedSocket.last.say(PONG)
    await Promise.resolve()
    expect(arrived).not.toHaveBeenCalled()
    ScriptedSocket.last.tell(told(3, said(3, '二')))
    await Promise.resolve()
    expect(arrived).toHaveBeenCalledWith(true)
  })

  test('is heard after a break while a slow line still brings the long lecture, a page at a time', async () => {
    const { stream, post } = start(news(250, ...range(1, 250)))
    ScriptedSocket.last.break()
    const { last } = ScriptedSocket
    last.open()
    last.tell(news(250, ...range(1, 10)))
    const arrived = post('继续')
    expect(last.takeSent()).toMatchObject([{ id: 249, pageSize: 50 }, { text: '继续' }])
    last.tell({ ...news(252), lastMessage: said(252, '继续') })
    expect(await arrived).toBe(true)
    // Somebody has spoken during the break.
    last.tell({ ...told(252, ...rows([250]), said(251, '听得到吗'), said(252, '继续')), operate: 'turnpage' })
    const newest = stream.list.data.takeLast(3).map((row) => row.get('text'))
    expect(newest.toJS()).toEqual(['第250条', '听得到吗', '继续'])
    expect(last.takeSent()).toMatchObject([{ id: 10, pageSize: 50 }])
    jest.advanceTimersByTime(4000)
    last.tell(nextPage(252, ...range(11, 60)))
    expect(last.takeSent()).toMatchObject([{ id: 60, pageSize: 25 }])
    // This one doesn't come.
    jest.advanceTimersByTime(10_000)
    ScriptedSocket.last.open()
    ScriptedSocket.last.tell(news(252, ...range(1, 10)))
    expect(ScriptedSocket.last.takeSent()).toMatchObject([{ id: 251, pageSize: 10 }])
  })

  test('need not wait for a long lecture to load anew until what was lost with the line goes again', async () => {
    const { post } = start(news(250, ...range(1, 250)))
    post('还在吗')
    ScriptedSocket.last.break()
    const { last } = ScriptedSocket
    last.open()
    last.tell(news(251, ...range(1, 10)))
    last.tell(nextPage(251, 250, 251))
    expect(last.takeSent()).toMatchObject([{ id: 249 }, { id: 251 }])
    last.tell(nextPage(251))
    expect(last.takeSent()).toMatchObject([{ id: 10 }, { text: '还在吗' }])
  })

  test('can take back and change what stands while the lecture loads anew, and sees that at once', async () => {
    const { stream, write } = start(news(250, ...range(1, 250)))
    ScriptedSocket.last.break()
    const { last } = ScriptedSocket
    last.open()
    last.tell(news(250, ...range(1, 10)))
    const changes = [
      write({ operate: 'revoke', id: 240 }),
      write({ operate: 'change', id: 241, text: '二', textType: 1 }),
    ]
    last.tell({ operate: 'revoke', id: 240, sysMessage: '已撤销' })
    last.tell({ operate: 'change', id: 241, text: '二', textType: 1 })
    for (const _ of changes) last.say(PONG)
    expect(await Promise.all(changes)).toEqual([true, true])
    const shown = stream.list.data.slice(239, 241).map((row) => row.get('sysMessage') ?? row.get('text'))
    expect(shown.toJS()).toEqual(['已撤销', '二'])
  })

  test('can change the newest message and put one before it, though the list doesn’t reach it and others speak', async () => {
    const { stream, write } = start({ ...news(250, ...range(1, 10)), lastMessage: said(250, '好') })
    const { last } = ScriptedSocket
    const content = { text: '先预热', textType: 1 }
    const changes = [
      write({ operate: 'insertMsg', id: 250, ...content }),
      write({ operate: 'change', id: 250, ...content }),
    ]
    last.tell({ operate: 'insertMsg', id: 250, message: { count: 251, data: [said(251, '先预热')] } })
    last.tell(nextPage(251, ...range(11, 20)))
    const newest = () => stream.last?.map((row) => row.get('key')).toArray()
    expect(newest()).toEqual([251, 250])
    last.tell({ ...news(252), lastMessage: said(252, '加油', { clientId: 8 }) })
    last.tell({ operate: 'change', id: 250, ...content })
    for (const _ of changes) last.say(PONG)
    expect(await Promise.all(changes)).toEqual([true, true])
    expect(newest()).toEqual([251, 250, 252])
  })

  test('has taken back the only message, though the line broke before the answer', async () => {
    const { write } = start({ ...told(1, said(1, '早')), lastMessage: said(1, '早') })
    const revoked = write({ operate: 'revoke', id: 1 })
    ScriptedSocket.last.break()
    ScriptedSocket.last.open()
    ScriptedSocket.last.tell(told(0))
    expect(await revoked).toBe(true)
  })

  test('has not taken back what the list doesn’t reach only because the line broke and others spoke', async () => {
    const { stream, write } = start({ ...news(20, ...range(1, 10)), lastMessage: said(20, '好') })
    stream.loadAll()
    const revoked = write({ operate: 'revoke', id: 20 })
    ScriptedSocket.last.break()
    ScriptedSocket.last.open()
    ScriptedSocket.last.tell({ ...news(21, ...range(1, 10)), lastMessage: said(21, '加油') })
    ScriptedSocket.last.tell(nextPage(21, ...range(11, 21)))
    expect(await revoked).toBe(false)
  })

  test('reads why one was refused, and the lecture goes on loading', async () => {
    const { stream, post, write } = start(news(250, ...range(1, 250)))
    ScriptedSocket.last.break()
    const { last } = ScriptedSocket
    last.open()
    last.tell(news(250, ...range(1, 10)))
    const refused = post('广告')
    last.takeSent()
    last.say('{"code":1,"msg":"内容不合适"}')
    expect(await refused).toBe(false)
    // Somebody else has done it before.
    const late = write({ operate: 'revoke', id: 250 })
    last.takeSent()
    last.tell({ operate: 'revoke', id: 250, sysMessage: '已撤销' })
    last.say('{"code":1,"msg":"这条消息已经撤回"}')
    expect(await late).toBe(false)
    stream.loadMore()
    expect(last.takeSent()).toEqual([])
  })

  test('doesn’t flood the room when no answer ever comes', async () => {
    const { post } = start(news(1, 1))
    const changed = post('五元一斤')
    for (const id of [2, 3, 4]) {
      const { last } = ScriptedSocket
      expect(last.takeSent()).toMatchObject([{ text: '五元一斤' }])
      last.tell(told(id, said(id, '*元一斤')))
      jest.advanceTimersByTime(10_000)
      ScriptedSocket.last.open()
      ScriptedSocket.last.tell(told(id, ...range(1, id).map((each) => said(each, '*元一斤'))))
    }
    expect(await changed).toBe(false)
    expect(ScriptedSocket.last.takeSent()).toEqual([])
  })

  test('sends again what an earlier run of the app may have sent only if the room lacks it', async () => {
    const { write } = start()
    const posts = ['到了', '没到'].map((text) => write({ text, textType: 1 }, 1))
    expect(ScriptedSocket.last.takeSent()).toEqual([])
    ScriptedSocket.last.tell(told(2, ...rows([1]), said(2, '到了')))
    expect(ScriptedSocket.last.takeSent()).toMatchObject([{ text: '没到' }])
    ScriptedSocket.last.tell(told(3, said(3, '没到')))
    expect(await Promise.all(posts)).toEqual([true, true])
  })

  test('sends again what failed earlier: over a line that lives, and what was said since doesn’t pass for it', async () => {
    const { stream } = start(told(2, ...rows([1]), said(2, '后来说的')))
    const arrived = jest.fn()
    stream.write({ text: '先说的', textType: 1 }, 1).then(arrived)
    jest.advanceTimersByTime(10_000)
    expect(ScriptedSocket.all).toHaveLength(2)
    ScriptedSocket.last.open()
    ScriptedSocket.last.tell(told(2, ...rows([1]), said(2, '后来说的')))
    expect(ScriptedSocket.last.takeSent()).toMatchObject([{ text: '先说的' }])
    ScriptedSocket.last.say(PONG)
    await Promise.resolve()
    expect(arrived).not.toHaveBeenCalled()
    ScriptedSocket.last.tell(told(3, said(3, '先说的')))
    await Promise.resolve()
    expect(arrived).toHaveBeenCalledWith(true)
  })

  test('waits twenty seconds at most for a change, and doesn’t make twice what had arrived', async () => {
    const { write } = start(news(1, 1))
    const insert = () => write({ operate: 'insertMsg', id: 1, text: '开始', textType: 1 })
    const lost = insert()
    for (const id of [2, 3, 4]) {
      jest.advanceTimersByTime(3000)
      ScriptedSocket.last.tell(told(id, said(id, '加油', { clientId: 8 })))
    }
    expect(ScriptedSocket.all).toHaveLength(1)
    jest.advanceTimersByTime(1000)
    expect(ScriptedSocket.all).toHaveLength(2)
    jest.advanceTimersByTime(10_000)
    expect(await lost).toBe(false)
    expect(messages()).toEqual(['还不知道是否发送成功，请稍后重试'])

    ScriptedSocket.last.open()
    const again = insert()
    ScriptedSocket.last.tell(told(5, said(5, '开始'), ...rows([1, 2, 3, 4])))
    expect(await again).toBe(true)
    expect(ScriptedSocket.last.takeSent()).toEqual([])
    insert()
    expect(ScriptedSocket.last.takeSent()).toMatchObject([{ text: '开始' }])
  })

  test('need not wait for the connection: what is said before is sent over it', async () => {
    const { post } = start(news(1, 1))
    for (const _ of ['at once', 'in a minute']) ScriptedSocket.last.break()
    const waiting = post('听得见吗')
    const { last } = ScriptedSocket
    last.open()
    last.tell(news(1, 1))
    expect(last.takeSent()).toMatchObject([{ text: '听得见吗' }])
    last.tell(told(2, said(2, '听得见吗')))
    expect(await waiting).toBe(true)
    expect(messages()).toEqual([])
  })
})

test('a page that is never answered is asked for over a new connection', () => {
  const { stream } = enter(news(25, ...range(1, 10)))
  stream.loadMore()
  jest.advanceTimersByTime(9000)
  ScriptedSocket.last.tell(news(26, 26))
  jest.advanceTimersByTime(1000)
  ScriptedSocket.last.open()
  ScriptedSocket.last.tell(news(26, ...range(1, 10)))
  expect(ScriptedSocket.last.takeSent()).toMatchObject([{ operate: 'turnpage', id: 10 }])
})

test('after a break the old list goes on where it ended, and stays until the new one reaches as far', async () => {
  const { stream, shown } = enter(news(30, ...range(1, 10)))
  stream.loadMore()
  ScriptedSocket.last.tell(nextPage(30, ...range(11, 20)))
  ScriptedSocket.last.break()
  const { last } = ScriptedSocket
  last.open()
  // The user has reached the end of the list by now.
  stream.loadMore()
  expect(last.takeSent()).toEqual([])
  // Message 2 was revoked in the meantime.
  last.tell(news(29, 1, ...range(3, 11)))
  expect(shown()).toEqual(range(1, 20))
  expect(last.takeSent()).toEqual([{ operate: 'turnpage', id: 19, pageSize: 10 }])
  last.tell(nextPage(29, ...range(20, 30)))
  expect(shown()).toEqual(range(1, 30))
  expect(last.takeSent()).toEqual([{ operate: 'turnpage', id: 11, pageSize: 19 }])
  last.tell(nextPage(29, ...range(12, 30)))
  expect(shown()).toEqual([1, ...range(3, 30)])
})

test('who has read a part of the lecture keeps all of it when something was put before it during a break', () => {
  const { shown } = enter(news(30, ...range(1, 10)))
  ScriptedSocket.last.break()
  const { last } = ScriptedSocket
  last.open()
  last.tell(news(31, 31, ...range(1, 9)))
  expect(shown()).toEqual(range(1, 10))
  last.tell(nextPage(31, ...range(10, 19)))
  expect(shown()).toEqual([31, ...range(1, 19)])
})

test('when the last message that was loaded is revoked during a break, the next page takes its place', () => {
  const { shown } = enter(news(90, ...range(1, 10)))
  ScriptedSocket.last.break()
  const { last } = ScriptedSocket
  last.open()
  last.tell(news(89, ...range(1, 9), 11))
  last.tell(nextPage(89, ...range(11, 20)))
  expect(shown()).toEqual([...range(1, 9), ...range(11, 20)])
  // Those behind them wait until somebody scrolls.
  expect(last.takeSent()).toMatchObject([{ id: 9 }, { id: 11 }])
})

test('a lecture that began anew during a break is there with the first page', () => {
  const { stream, shown } = enter(news(30, ...range(1, 30)))
  stream.loadAll()
  ScriptedSocket.last.break()
  const { last } = ScriptedSocket
  last.open()
  last.tell(news(45, ...range(101, 110)))
  expect(last.takeSent()).toMatchObject([{ id: 29, pageSize: 50 }])
  last.tell(nextPage(45, ...range(101, 145)))
  expect(shown()).toEqual(range(101, 145))
  expect(last.takeSent()).toEqual([])
})

test('the students’ wall has the newest post on top, and marks its posts', () => {
  const wall = new LiveStream('', { id: 'educationCourseStudentMessageId', isNewestFirst: true }, jest.fn())
  wall.open()
  const { last } = ScriptedSocket
  last.open()
  const posts = (count: number, ...ids: number[]) => ({
    message: { count, data: ids.map((id) => ({ educationCourseStudentMessageId: id, clientId: 70 + (id % 2) })) },
  })
  last.tell({ operate: 'comment', ...posts(4, 3, 2) })
  last.tell({ operate: 'comment', ...posts(5, 4) })
  wall.loadMore()
  last.tell({ operate: 'turnpage', ...posts(5, 1) })
  last.tell({ operate: 'onwall', id: 2 })
  for (const id of [71, 70, 70]) last.tell({ operate: 'forbid', id })
  const marks = wall.list.data.map((row) => [row.get('key'), row.get('isForbid'), row.get('isOnWall')])
  expect(marks.toJS()).toEqual([
    [4, 2, undefined],
    [3, 1, undefined],
    [2, 2, 1],
    [1, 1, undefined],
  ])
})

test('a refusal is told and changes nothing, and neither does noise', () => {
  const { shown } = enter(news(1, 1))
  for (const text of ['{"code":3,"msg":"不能撤销"}', 'noise', '{"heartBeat": "pong"}']) ScriptedSocket.last.say(text)
  expect(jest.mocked(message).mock.calls).toEqual([['不能撤销'], [undefined]])
  expect(shown()).toEqual([1])
})

test('a connection whose session has ended makes way for a new one', () => {
  enter(news(1, 1))
  ScriptedSocket.last.say('{"code":10001,"msg":"请先登录"}')
  expect(ScriptedSocket.all).toHaveLength(2)
})

test('silence is answered by a ping, and further silence by a new connection', () => {
  const { stream } = enter()
  expect(ScriptedSocket.last.url).toMatch(/^ws:.*\/live\/teacher\?educationCourseId=12$/)
  jest.advanceTimersByTime(MINUTE - 1)
  ScriptedSocket.last.tell(news(0))
  jest.advanceTimersByTime(MINUTE - 1)
  expect(ScriptedSocket.last.pings).toBe(0)
  jest.advanceTimersByTime(1)
  expect(ScriptedSocket.last.pings).toBe(1)
  ScriptedSocket.last.say(PONG)
  jest.advanceTimersByTime(2 * MINUTE - 1)
  expect(ScriptedSocket.all).toHaveLength(1)
  jest.advanceTimersByTime(1)
  expect(ScriptedSocket.all).toHaveLength(2)

  // Another app has been in front.
  const comeBack = () => jest.mocked(AppState.addEventListener).mock.lastCall?.[1]('active')
  ScriptedSocket.last.open()
  comeBack()
  ScriptedSocket.last.say(PONG)
  jest.advanceTimersByTime(MINUTE - 1)
  expect(ScriptedSocket.all).toHaveLength(2)
  comeBack()
  jest.advanceTimersByTime(5000)
  expect(ScriptedSocket.all).toHaveLength(3)
  stream.close()
})

test('a broken connection is replaced at once, then after longer and longer pauses, which new hope ends', () => {
  const { stream } = enter(news(0))
  const connections = () => ScriptedSocket.all.length
  /** Breaks the present connection, and counts the seconds until there is another one. */
  const countSeconds = () => {
    const former = connections()
    ScriptedSocket.last.break()
    let seconds = 0
    for (; connections() === former; seconds++) jest.advanceTimersByTime(1000)
    return seconds
  }
  expect(range(1, 8).map(countSeconds)).toEqual([0, 1, 2, 4, 8, 16, 30, 30])

  // It opens, but is closed at once: nothing is better yet.
  ScriptedSocket.last.open()
  expect(countSeconds()).toBe(30)
  // Once it has been fine for a moment, nobody waits for what went before.
  ScriptedSocket.last.open()
  jest.advanceTimersByTime(2000)
  expect(range(1, 3).map(countSeconds)).toEqual([0, 1, 2])

  const report = jest.mocked(NetInfo.addEventListener).mock.lastCall?.[0] as unknown as (state: object) => void
  const hopes = {
    network() {
      report({ type: 'none', isConnected: false })
      report({ type: 'wifi', isConnected: true })
    },
    return: () => jest.mocked(AppState.addEventListener).mock.lastCall?.[1]('active'),
    user: () => stream.open(),
  }
  for (const hope of Object.values(hopes)) {
    for (const _ of range(1, 3)) countSeconds()
    ScriptedSocket.last.break()
    const former = connections()
    hope()
    expect(connections()).toBe(former + 1)
    expect(countSeconds()).toBe(1)
  }

  ScriptedSocket.last.break()
  stream.close()
  const former = connections()
  jest.advanceTimersByTime(5 * MINUTE)
  expect(connections()).toBe(former)
})

test('a connection that never opens makes way for another one, and ends if it opens after all', () => {
  enter()
  ScriptedSocket.last.break()
  const late = ScriptedSocket.last
  jest.advanceTimersByTime(20_000)
  jest.advanceTimersByTime(1000)
  expect(ScriptedSocket.all).toHaveLength(3)
  late.open()
  expect(late.readyState).toBe(3)
})

test('when the host dies, the room goes on over the other one', async () => {
  const { stream } = enter()
  jest.spyOn(http, '_checkApi').mockImplementation(async () => {
    http._host = API_HOST_1
  })
  ScriptedSocket.last.break()
  ScriptedSocket.last.break()
  await jest.advanceTimersByTimeAsync(0)
  expect(ScriptedSocket.last.url).toBe(`${API_HOST_1.replace('http', 'ws')}/live/teacher?educationCourseId=12`)
  stream.close()
})
