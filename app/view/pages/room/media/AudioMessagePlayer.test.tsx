import { fireEvent, render, screen } from '@testing-library/react-native'
import { useVideoPlayer } from 'expo-video'
import { FakePlayer } from '@/testing/FakePlayer'
import { AudioMessagePlayer } from './AudioMessagePlayer'

test('reports the duration of a voice message only when it is valid', async () => {
  const player = new FakePlayer()
  jest.mocked(useVideoPlayer).mockReturnValue(player as never)
  const onLoad = jest.fn()
  render(<AudioMessagePlayer uri="a" maxWidth={300} read={jest.fn()} onLoad={onLoad} />)
  fireEvent.press(screen.getByLabelText('播放语音'))
  // The duration that players on phones report for a recording without one.
  await player.emit('statusChange', { status: 'readyToPlay', duration: -9_223_372_036_854_776 })
  await player.emit('statusChange', { status: 'readyToPlay', duration: 7 })
  expect(onLoad.mock.calls).toEqual([[7]])
})
