import { LiveMessages } from './LiveMessages'

const PAGE = 10
const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index)

/** A room whose service has these messages at each connection. */
function enter(first: number[]) {
  const messages = new LiveMessages({ id: 'educationCourseTeacherMessageId' })
  const shown = () => messages.list.data.map((row) => row.get('key')).toArray()
  /**
   * Takes the first messages and so many pages, of which none lets a message vanish that still stands. Gives the list as
   * it was when it first had the newest one.
   */
  const connect = (ids: number[], pages = 100) => {
    const tell = (operate: string, from: number, after?: unknown) => {
      const data = ids.map((id) => ({ educationCourseTeacherMessageId: id }))
      const message = { count: ids.length, data: data.slice(from, from + PAGE) }
      const standing = shown().filter((id) => ids.includes(Number(id)))
      messages.apply({ operate, message, lastMessage: data.at(-1) }, after)
      expect(shown()).toEqual(expect.arrayContaining(standing))
    }
    messages.begin()
    tell('comment', 0)
    let whole = messages.isWhole ? shown() : undefined
    for (; pages; pages--) {
      const { after, missing } = messages.next(Number.POSITIVE_INFINITY)
      if (missing <= 0) break
      // A service that doesn't know the message begins with the first one.
      tell('turnpage', ids.indexOf(Number(after)) + 1, after)
      if (messages.isWhole) whole ??= shown()
    }
    return whole
  }
  connect(first)
  return { messages, shown, connect }
}

test.each([
  { during: 'nothing happens', ids: range(1, 45), soon: range(1, 45) },
  { during: 'much is said', ids: range(1, 70), soon: range(1, 70) },
  { during: 'the last ones are revoked', ids: [...range(1, 42), 46], soon: [...range(1, 42), 46] },
  { during: 'earlier ones change', ids: [1, 3, 46, ...range(4, 45), 47], soon: [...range(1, 45), 47] },
  { during: 'all are revoked', ids: [], soon: [] },
  { during: 'many are put first', ids: [...range(51, 99), ...range(1, 43)], soon: range(1, 43) },
])('when during a break $during, the newest are there first, and in the end all is as it stands', ({ ids, soon }) => {
  const { shown, connect } = enter(range(1, 45))
  expect(connect(ids)).toEqual(soon)
  expect(shown()).toEqual(ids)
})

test('when many of the last ones were revoked during a break, nobody waits for a page for each of them', () => {
  const { connect } = enter(range(1, 100))
  const ids = [...range(1, 80), 101]
  expect(connect(ids, 9)).toEqual(ids)
})

test('when all that was loaded may have been revoked during a break, nobody waits for the whole lecture', () => {
  const { shown, connect } = enter([1])
  connect(range(2, 45), 0)
  expect(shown()).toEqual(range(2, 11))
})

test('a line that breaks again and again brings what is new all the same, and then nothing twice', () => {
  const { shown, connect } = enter(range(1, 45))
  connect(range(1, 70), 1)
  expect(shown()).toEqual(range(1, 54))
  connect(range(1, 70), 2)
  expect(shown()).toEqual(range(1, 70))
  connect(range(1, 71), 3)
  expect(shown()).toEqual(range(1, 71))
})

test('once the old list has the newest message, what is said next stands there at once', () => {
  const { messages, shown, connect } = enter(range(1, 45))
  connect(range(1, 50), 1)
  const lastMessage = { educationCourseTeacherMessageId: 51 }
  messages.apply({ operate: 'comment', message: { count: 51, data: [lastMessage] }, lastMessage }, undefined)
  expect(shown()).toEqual(range(1, 51))
})

test('who was in the room before the first message sees the newest one first after a break', () => {
  const { messages, connect } = enter([])
  connect(range(1, 45), 1)
  expect(messages.last?.map((row) => row.get('key')).toArray()).toEqual([45])
  connect(range(1, 45))
  expect(messages.last).toBeUndefined()
})

test('when the service refuses to go on with the old list, that one stays until all has loaded anew', () => {
  const { messages, shown, connect } = enter(range(1, 45))
  connect(range(1, 50), 0)
  expect(messages.next(60).after).toBe(44)
  expect([messages.refuse(), messages.refuse()]).toEqual([true, false])
  expect(messages.next(60).after).toBe(10)
  expect(shown()).toEqual(range(1, 45))
})
