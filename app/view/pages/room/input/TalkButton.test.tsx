import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { delay } from '@/core/util/delay'
import { voiceRecorder } from '@/platform/voiceRecorder'
import { TalkButton } from './TalkButton'

jest.mock('@/platform/voiceRecorder', () => ({
  voiceRecorder: { start: jest.fn(async () => ({ stop: async () => 'file:///1.m4a' })) },
}))

// The button is at (54, 700). On phones, `locationX` and `locationY` are relative to the view that is currently below
// the finger, not to the button.
test.each([
  ['on the button', { pageX: 150, pageY: 715, locationX: 96, locationY: 15 }, 1],
  ['on a message above it', { pageX: 150, pageY: 400, locationX: 40, locationY: 20 }, 0],
])('sends the recording only if the finger is released on the button (here: %s)', async (_where, place, posts) => {
  const post = jest.fn()
  render(<TalkButton post={post} />)
  const button = screen.root
  fireEvent(button, 'layout', { nativeEvent: { layout: { x: 54, y: 6, width: 252, height: 36 } } })
  const touch = (event: string, nativeEvent: object) =>
    act(async () => {
      fireEvent(button, event, { nativeEvent })
    })
  const now = jest.spyOn(performance, 'now').mockReturnValue(0)
  await touch('responderGrant', { pageX: 150, pageY: 715, locationX: 96, locationY: 15 })
  now.mockReturnValue(3000)
  await touch('responderMove', place)
  await touch('responderRelease', place)
  expect(voiceRecorder.start).toHaveBeenCalled()
  expect(post).toHaveBeenCalledTimes(posts)
})

test('records a second message even if the button is pressed while the first recording is still stopping', async () => {
  jest.useFakeTimers()
  let count = 0
  let isBusy = false
  jest.mocked(voiceRecorder.start).mockImplementation(async () => {
    if (isBusy) return
    isBusy = true
    const uri = `file:///${++count}.m4a`
    const stop = async () => {
      await delay(300)
      isBusy = false
      return uri
    }
    return { stop }
  })
  const post = jest.fn()
  render(<TalkButton post={post} />)
  const place = { nativeEvent: { pageX: 0, pageY: 0, locationX: 0, locationY: 0 } }
  for (const _ of ['first', 'second']) {
    fireEvent(screen.root, 'responderGrant', place)
    await act(() => jest.advanceTimersByTimeAsync(3000))
    fireEvent(screen.root, 'responderRelease', place)
    await act(() => jest.advanceTimersByTimeAsync(100))
  }
  await act(() => jest.advanceTimersByTimeAsync(1000))
  expect(post.mock.calls.map(([{ recording }]) => recording)).toEqual(['file:///1.m4a', 'file:///2.m4a'])
})
