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

  constructor(readonly url: string) {
    ScriptedSocket.all.push(this)
  }
  send(text: string) {
    this.sent.push(text)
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
const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, place) => from + place)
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
  const last = () => stream.last?.get('key')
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
  const { stream } = enter(news(12, 1, 2))
  stream.loadMore()
  ScriptedSocket.last.tell(nextPage(12, 1, 2))
  expect(countMissing(stream.list)).toBe(0)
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
    return { stream, post: (text: string) => stream.write({ text, textType: 1 }) }
  }
  const messages = () => jest.mocked(message).mock.calls.flat()

  test('learns whether the service has the message, also when the line dies', async () => {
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
    last.tell(told(3, ...rows([1, 2]), said(3, '到了')))
    expect(await Promise.all(posts)).toEqual([true, false])
    expect(messages()).toEqual(['内容不合适', '没有发送成功，请重试'])
  })

  test('is not told that another message is the one', async () => {
    const others = [said(3, '好', { clientId: 8 }), said(4, '好的'), said(5, '好', { textType: 3 })]
    // The same words stand among what has not been loaded yet.
    const { post } = start({ ...told(2, said(1, '欢迎')), lastMessage: said(2, '好') })
    const lost = post('好')
    ScriptedSocket.last.tell({ ...news(2, 2), operate: 'turnpage', message: { count: 2, data: [said(2, '好')] } })
    // The last two come from this user's other phone.
    others.forEach((other, place) => {
      ScriptedSocket.last.tell(told(3 + place, other))
    })
    ScriptedSocket.last.break()
    ScriptedSocket.last.open()
    ScriptedSocket.last.tell(told(5, said(1, '欢迎'), said(2, '好'), ...others))
    expect(await lost).toBe(false)

    const again = post('好')
    expect(ScriptedSocket.last.takeSent()).toMatchObject([{ text: '好' }])
    ScriptedSocket.last.tell(told(6, said(6, '好')))
    expect(await again).toBe(true)
  })

  test('waits twenty seconds at most, and doesn’t post twice what had arrived', async () => {
    const { post } = start(news(1, 1))
    const lost = post('开始')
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
    const again = post('开始')
    ScriptedSocket.last.tell(told(5, ...rows([1, 2, 3, 4]), said(5, '开始')))
    expect(await again).toBe(true)
    expect(ScriptedSocket.last.takeSent()).toEqual([])
    post('开始')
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

  test('says the same again after giving up what had arrived unnoticed', async () => {
    const { stream, post } = start(news(1, 1))
    const lost = post('好的')
    jest.advanceTimersByTime(20_000)
    expect(await lost).toBe(false)
    ScriptedSocket.last.open()
    ScriptedSocket.last.tell(told(2, ...rows([1]), said(2, '好的')))
    stream.endDoubt({ text: '好的', textType: 1 })
    post('好的')
    expect(ScriptedSocket.last.takeSent()).toMatchObject([{ text: '好的' }])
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

test('after a break the old list stays until the new one reaches as far', async () => {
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
  expect(last.takeSent()).toEqual([{ operate: 'turnpage', id: 11, pageSize: 19 }])
  last.tell(nextPage(29, ...range(12, 30)))
  expect(shown()).toEqual([1, ...range(3, 30)])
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
  expect(ScriptedSocket.last.takeSent()).toEqual([])
  jest.advanceTimersByTime(1)
  expect(ScriptedSocket.last.takeSent()).toEqual([{ heartBeat: 'ping' }])
  ScriptedSocket.last.say('{"heartBeat":"pong"}')
  jest.advanceTimersByTime(2 * MINUTE - 1)
  expect(ScriptedSocket.all).toHaveLength(1)
  jest.advanceTimersByTime(1)
  expect(ScriptedSocket.all).toHaveLength(2)

  // Another app has been in front.
  const comeBack = () => jest.mocked(AppState.addEventListener).mock.lastCall?.[1]('active')
  ScriptedSocket.last.open()
  comeBack()
  ScriptedSocket.last.say('{"heartBeat":"pong"}')
  jest.advanceTimersByTime(MINUTE - 1)
  expect(ScriptedSocket.all).toHaveLength(2)
  comeBack()
  jest.advanceTimersByTime(5000)
  expect(ScriptedSocket.all).toHaveLength(3)
  stream.close()
})

test('a broken connection is replaced at once, then once a minute or when the network is back', () => {
  const { stream } = enter()
  const connections = () => ScriptedSocket.all.length
  ScriptedSocket.last.break()
  expect(connections()).toBe(2)
  ScriptedSocket.last.break()
  jest.advanceTimersByTime(MINUTE - 1)
  expect(connections()).toBe(2)
  jest.advanceTimersByTime(1)
  expect(connections()).toBe(3)

  ScriptedSocket.last.break()
  ScriptedSocket.last.break()
  expect(connections()).toBe(4)
  const report = jest.mocked(NetInfo.addEventListener).mock.calls[0][0] as (state: object) => void
  report({ type: 'none', isConnected: false })
  report({ type: 'wifi', isConnected: true })
  expect(connections()).toBe(5)

  ScriptedSocket.last.break()
  stream.close()
  jest.advanceTimersByTime(5 * MINUTE)
  expect(connections()).toBe(5)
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
