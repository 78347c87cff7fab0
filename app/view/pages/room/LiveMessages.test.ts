import { LiveMessages } from './LiveMessages'

const PAGE_SIZE = 10
const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index)

/** Creates the message list of a room, connected to a server that has the messages with these ids. */
function enterRoom(first: number[]) {
  const messages = new LiveMessages({ idField: 'educationCourseTeacherMessageId' })
  const shown = () => messages.list.data.map((row) => row.get('key')).toArray()
  /**
   * Simulates a new connection to a server that has the messages with these ids, and loads at most `pages` further
   * pages. Checks after each page that no existing message has disappeared from the list. Returns the list as it was
   * when it first contained the newest message.
   */
  const connect = (ids: number[], pages = 100) => {
    const sendEvent = (operate: string, from: number, after?: unknown) => {
      const data = ids.map((id) => ({ educationCourseTeacherMessageId: id }))
      const message = { count: ids.length, data: data.slice(from, from + PAGE_SIZE) }
      const remainingIds = shown().filter((id) => ids.includes(Number(id)))
      messages.apply({ operate, message, lastMessage: data.at(-1) }, after)
      expect(shown()).toEqual(expect.arrayContaining(remainingIds))
    }
    messages.handleNewConnection()
    sendEvent('comment', 0)
    let firstCompleteList = messages.isComplete ? shown() : undefined
    for (; pages; pages--) {
      const { after, missing } = messages.getNextPageRequest(Number.POSITIVE_INFINITY)
      if (missing <= 0) break
      // If the server doesn't know the message, it sends the first page.
      sendEvent('turnpage', ids.indexOf(Number(after)) + 1, after)
      if (messages.isComplete) firstCompleteList ??= shown()
    }
    return firstCompleteList
  }
  connect(first)
  return { messages, shown, connect }
}

test.each([
  { during: 'nothing happens', ids: range(1, 45), soon: range(1, 45) },
  { during: 'many messages are posted', ids: range(1, 70), soon: range(1, 70) },
  { during: 'the last messages are revoked', ids: [...range(1, 42), 46], soon: [...range(1, 42), 46] },
  { during: 'earlier messages change', ids: [1, 3, 46, ...range(4, 45), 47], soon: [...range(1, 45), 47] },
  { during: 'all messages are revoked', ids: [], soon: [] },
  { during: 'many messages are inserted at the start', ids: [...range(51, 99), ...range(1, 43)], soon: range(1, 43) },
])('after a reconnect, loads new messages first and then all others, if $during in the meantime', ({ ids, soon }) => {
  const { shown, connect } = enterRoom(range(1, 45))
  expect(connect(ids)).toEqual(soon)
  expect(shown()).toEqual(ids)
})

test('needs only a few requests if many of the last messages were revoked while disconnected', () => {
  const { connect } = enterRoom(range(1, 100))
  const ids = [...range(1, 80), 101]
  expect(connect(ids, 9)).toEqual(ids)
})

test('after a reconnect, shows the new list at once if all old messages may have been revoked', () => {
  const { shown, connect } = enterRoom([1])
  connect(range(2, 45), 0)
  expect(shown()).toEqual(range(2, 11))
})

test('keeps loading new messages even if the connection breaks again and again', () => {
  const { shown, connect } = enterRoom(range(1, 45))
  connect(range(1, 70), 1)
  expect(shown()).toEqual(range(1, 54))
  connect(range(1, 70), 2)
  expect(shown()).toEqual(range(1, 70))
  connect(range(1, 71), 3)
  expect(shown()).toEqual(range(1, 71))
})

test('after a reconnect, appends new messages to the old list once it is complete', () => {
  const { messages, shown, connect } = enterRoom(range(1, 45))
  connect(range(1, 50), 1)
  const lastMessage = { educationCourseTeacherMessageId: 51 }
  messages.apply({ operate: 'comment', message: { count: 51, data: [lastMessage] }, lastMessage }, undefined)
  expect(shown()).toEqual(range(1, 51))
})

test('after a reconnect, provides the newest message before all others if the room was empty before', () => {
  const { messages, connect } = enterRoom([])
  connect(range(1, 45), 1)
  expect(messages.last?.map((row) => row.get('key')).toArray()).toEqual([45])
  connect(range(1, 45))
  expect(messages.last).toBeUndefined()
})

test('after a reconnect, keeps the old list until all messages are reloaded if it can’t be continued', () => {
  const { messages, shown, connect } = enterRoom(range(1, 45))
  connect(range(1, 50), 0)
  expect(messages.getNextPageRequest(60).after).toBe(44)
  expect([messages.handleRejectedPage(), messages.handleRejectedPage()]).toEqual([true, false])
  expect(messages.getNextPageRequest(60).after).toBe(10)
  expect(shown()).toEqual(range(1, 45))
})
