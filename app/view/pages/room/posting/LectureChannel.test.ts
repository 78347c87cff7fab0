import { userState } from '@/core/session/userState'
import { mockUploads } from '@/testing/mockUploads'
import { uploadMedia } from '../material/uploadMedia'
import { getSharedLectureChannel } from './LectureChannel'

jest.mock('../material/uploadMedia')

/** A fake WebSocket that never connects. */
global.WebSocket = jest.fn(() => ({ readyState: 0, close() {} })) as never

/** Opens the room, and returns the texts of the restored unsent posts. */
function enterRoom() {
  const lecture = getSharedLectureChannel({ change() {} }, '12')
  lecture.enter(() => {})
  lecture.restore()
  return { lecture, texts: lecture.queue.posts.map(({ text }) => text) }
}

test('keeps unsent posts for the same teacher when the session ends, and after a logout', () => {
  jest.useFakeTimers()
  userState.applyEvent('login', { clientId: 7 })
  for (const text of ['一', '二']) enterRoom().lecture.post({ textType: 1, text })
  userState.applyEvent('refusal')
  userState.applyEvent('logout')
  expect(enterRoom().texts).toEqual([])
  userState.applyEvent('login', { clientId: 8 })
  expect(enterRoom().texts).toEqual([])
  userState.applyEvent('login', { clientId: 7 })
  const { lecture, texts } = enterRoom()
  expect(texts).toEqual(['一', '二'])
  expect(lecture.queue.hasPendingPosts).toBe(true)
  userState.applyEvent('logout')
  userState.applyEvent('login', { clientId: 7 })
  expect(enterRoom().texts).toEqual(['一', '二'])
})

test('restores unsent posts before adding a new one', () => {
  jest.useFakeTimers()
  userState.applyEvent('login', { clientId: 11 })
  enterRoom().lecture.post({ textType: 1, text: '一' })
  userState.applyEvent('refusal')
  userState.applyEvent('logout')
  userState.applyEvent('login', { clientId: 11 })
  const lecture = getSharedLectureChannel({ change() {} }, '12')
  lecture.post({ textType: 1, text: '二' })
  expect(lecture.queue.posts).toMatchObject([{ text: '一' }, { text: '二' }])
})

test('marks old unsent posts as failed instead of sending them', () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 5, 12) })
  userState.applyEvent('login', { clientId: 9 })
  enterRoom().lecture.post({ textType: 1, text: '下课' })
  userState.applyEvent('refusal')
  userState.applyEvent('logout')
  jest.setSystemTime(new Date(2026, 2, 6, 12))
  userState.applyEvent('login', { clientId: 9 })
  expect(enterRoom().lecture.queue).toMatchObject({
    posts: [{ text: '下课', hasFailed: true }],
    hasPendingPosts: false,
  })
})

test('retries an upload without a response, and marks the post as failed if the server rejects the file', async () => {
  jest.useFakeTimers()
  userState.applyEvent('login', { clientId: 10 })
  const { lecture } = enterRoom()
  const renew = jest.spyOn(lecture.stream, 'renew').mockResolvedValue()
  const write = jest.spyOn(lecture.stream, 'write').mockResolvedValue(true)
  for (const answer of [undefined, 'a.mp4', '']) jest.mocked(uploadMedia).mockResolvedValueOnce(answer)
  for (const recording of ['一', '二']) lecture.post({ textType: 4, text: '', recording })
  await jest.advanceTimersByTimeAsync(0)
  expect(renew).toHaveBeenCalledTimes(1)
  expect(write.mock.calls).toMatchObject([[{ text: 'a.mp4' }, undefined]])
  expect(lecture.queue.posts).toMatchObject([{ recording: '二', hasFailed: true }])
})

test('sends a recording while long videos are being uploaded', async () => {
  jest.useFakeTimers()
  userState.applyEvent('login', { clientId: 13 })
  const sent = mockUploads()
  jest.mocked(uploadMedia).mockImplementation(jest.requireActual('../material/uploadMedia').uploadMedia)
  for (const video of ['1.mp4', '2.mp4', '3.mp4']) uploadMedia(video)
  enterRoom().lecture.post({ textType: 4, text: '', recording: 'voice.m4a' })
  await jest.advanceTimersByTimeAsync(0)
  expect(sent).toHaveLength(4)
})
