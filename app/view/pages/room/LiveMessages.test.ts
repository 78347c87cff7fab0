import { LiveMessages } from './LiveMessages'

const PAGE_SIZE = 10
const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index)

/** Creates the message list of a room, connected to a server that has the messages with these ids. */
function enterRoom(first: number[]) {
  const messages = new LiveMessages({ idField: 'educationCourseTeacherMessageId' })
  const shown = () => messages.list.data.map((row) => row.get('key')).toArray()
  /**
   * Simulates a new connection to a server that has the messages with these ids, and loads at most `pages` further
   * pages. Checks after each page that no existing message has disappeared from the list.
   */
  const connect = (ids: number[], pages = 100) => {
    const getPage = (start: number) => {
      const data = ids.map((id) => ({ educationCourseTeacherMessageId: id }))
      const message = { count: ids.length, data: data.slice(start, start + PAGE_SIZE) }
      return { operate: 'turnpage', message, lastMessage: data.at(-1) }
    }
    messages.handleFirstPage(getPage(0))
    for (; pages; pages--) {
      const next = messages.getNextPage(Number.POSITIVE_INFINITY)
      if (!next) break
      const remainingIds = shown().filter((id) => ids.includes(Number(id)))
      // If the server doesn't know the message, it sends the first page.
      messages.apply(getPage(ids.indexOf(Number(next.after)) + 1), next.after)
      expect(shown()).toEqual(expect.arrayContaining(remainingIds))
    }
    return pages
  }
  connect(first)
  return { messages, shown, connect }
}

test.each([
  ['nothing happens', range(1, 45)],
  ['many messages are posted', range(1, 70)],
  ['the last messages are revoked', [...range(1, 42), 46]],
  ['earlier messages change', [1, 3, 46, ...range(4, 45), 47]],
  ['all messages are revoked', []],
  ['many messages are inserted at the start', [...range(51, 99), ...range(1, 43)]],
])(
  'after a reconnect, loads all messages again while the old ones stay on the screen, if %s meanwhile',
  (_title, ids) => {
    const { shown, connect } = enterRoom(range(1, 45))
    expect(connect(ids)).toBeGreaterThan(80)
    expect(shown()).toEqual(ids)
  },
)

test('after a reconnect, loads new messages before all others, even if the connection breaks again and again', () => {
  const { shown, connect } = enterRoom(range(1, 45))
  connect(range(1, 70), 1)
  expect(shown()).toEqual(range(1, 55))
  connect(range(1, 70), 2)
  expect(shown()).toEqual(range(1, 70))
  connect(range(1, 71), 1)
  expect(shown()).toEqual(range(1, 71))
})

test('after a reconnect, provides the newest message before all others if the room was empty before', () => {
  const { messages, connect } = enterRoom([])
  connect(range(1, 45), 1)
  expect(messages.last?.map((row) => row.get('key')).toArray()).toEqual([45])
  connect(range(1, 45))
  expect(messages.last).toBeUndefined()
})

test('after a reconnect, loads all messages again if the server rejects the request for the new ones', () => {
  const { messages, shown, connect } = enterRoom(range(1, 45))
  connect(range(1, 50), 0)
  expect(messages.getNextPage(0)).toEqual({ after: 45 })
  messages.handleRejectedPage(45)
  expect(messages.getNextPage(0)).toEqual({ after: 10 })
  messages.handleRejectedPage(10)
  expect(messages.getNextPage(0)).toBeUndefined()
  expect(shown()).toEqual(range(1, 45))
})
