import { userState } from '@/core/session/userState'
import { openLecture } from './lecture'

/** It never connects. */
global.WebSocket = jest.fn(() => ({ readyState: 0, close() {} })) as never

/** What is unsent when the user comes to the room. */
function enter() {
  const lecture = openLecture({ change() {} }, '12')
  lecture.enter(() => {})
  lecture.restore()
  return { lecture, texts: lecture.queue.posts.map(({ text }) => text) }
}

test('what a teacher has not sent when the session ends waits for the same teacher, until a logout', () => {
  jest.useFakeTimers()
  userState.tell('answer', { clientId: 7 })
  for (const text of ['一', '二']) enter().lecture.post({ textType: 1, text })
  userState.tell('answer')
  userState.tell('decline')
  expect(enter().texts).toEqual([])
  userState.tell('answer', { clientId: 8 })
  expect(enter().texts).toEqual([])
  userState.tell('answer', { clientId: 7 })
  const { lecture, texts } = enter()
  expect(texts).toEqual(['一', '二'])
  expect(lecture.queue.isUnderway).toBe(true)
  userState.tell('logout')
  userState.tell('answer', { clientId: 7 })
  expect(enter().texts).toEqual([])
})
