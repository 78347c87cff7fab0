import { userState } from '@/core/session/userState'
import { uploadMedia } from '../material/uploadMedia'
import { openLecture } from './lecture'

jest.mock('../material/uploadMedia')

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
  userState.tell('login', { clientId: 7 })
  for (const text of ['一', '二']) enter().lecture.post({ textType: 1, text })
  userState.tell('refusal')
  userState.tell('decline')
  expect(enter().texts).toEqual([])
  userState.tell('login', { clientId: 8 })
  expect(enter().texts).toEqual([])
  userState.tell('login', { clientId: 7 })
  const { lecture, texts } = enter()
  expect(texts).toEqual(['一', '二'])
  expect(lecture.queue.isUnderway).toBe(true)
  userState.tell('logout')
  userState.tell('login', { clientId: 7 })
  expect(enter().texts).toEqual([])
})

test('what is said before the unsent posts are back goes after them', () => {
  jest.useFakeTimers()
  userState.tell('login', { clientId: 11 })
  enter().lecture.post({ textType: 1, text: '一' })
  userState.tell('refusal')
  userState.tell('decline')
  userState.tell('login', { clientId: 11 })
  const lecture = openLecture({ change() {} }, '12')
  lecture.post({ textType: 1, text: '二' })
  expect(lecture.queue.posts).toMatchObject([{ text: '一' }, { text: '二' }])
})

test('what was left in a former lesson is not said in the next one before its author wants it', () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 5, 12) })
  userState.tell('login', { clientId: 9 })
  enter().lecture.post({ textType: 1, text: '下课' })
  userState.tell('refusal')
  userState.tell('decline')
  jest.setSystemTime(new Date(2026, 2, 6, 12))
  userState.tell('login', { clientId: 9 })
  expect(enter().lecture.queue).toMatchObject({ posts: [{ text: '下课', hasFailed: true }], isUnderway: false })
})

test('a recording that gets no answer goes up again over a new connection; one that is refused is set aside', async () => {
  jest.useFakeTimers()
  userState.tell('login', { clientId: 10 })
  const { lecture } = enter()
  const renew = jest.spyOn(lecture.stream, 'renew').mockResolvedValue()
  const write = jest.spyOn(lecture.stream, 'write').mockResolvedValue(true)
  for (const answer of [undefined, 'a.mp4', '']) jest.mocked(uploadMedia).mockResolvedValueOnce(answer)
  for (const recording of ['一', '二']) lecture.post({ textType: 4, text: '', recording })
  await jest.advanceTimersByTimeAsync(0)
  expect(renew).toHaveBeenCalledTimes(1)
  expect(write.mock.calls).toMatchObject([[{ text: 'a.mp4' }, undefined]])
  expect(lecture.queue.posts).toMatchObject([{ recording: '二', hasFailed: true }])
})
