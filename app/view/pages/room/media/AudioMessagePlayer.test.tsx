import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useVideoPlayer } from 'expo-video'
import { useState } from 'react'
import { FakePlayer } from '@/testing/FakePlayer'
import { AudioMessagePlayer } from './AudioMessagePlayer'

beforeEach(() => jest.useFakeTimers())

test('reports the duration of a voice message only when it is valid', async () => {
  const player = new FakePlayer()
  jest.mocked(useVideoPlayer).mockReturnValue(player as never)
  const onLoad = jest.fn()
  render(<AudioMessagePlayer uri="a" maxWidth={300} onFirstPlay={jest.fn()} onLoad={onLoad} />)
  fireEvent.press(screen.getByLabelText('播放语音'))
  // The duration that players on phones report for a recording without one.
  await player.emit('statusChange', { status: 'readyToPlay', duration: -9_223_372_036_854_776 })
  await player.emit('statusChange', { status: 'readyToPlay', duration: 7 })
  expect(onLoad.mock.calls).toEqual([[7]])
})

test('releases the player when another message starts, and later continues at the same position', async () => {
  /** The latest player for each address. The players that only read a duration have other addresses. */
  const players = new Map<unknown, FakePlayer>()
  jest.mocked(useVideoPlayer).mockImplementation((address) => {
    const [player] = useState(() => new FakePlayer())
    players.set(address, player)
    return player as never
  })
  const read = jest.fn()
  const createMessage = (uri: string) => (
    <AudioMessagePlayer uri={uri} maxWidth={300} onFirstPlay={read} onLoad={jest.fn()} />
  )
  render(
    <>
      {createMessage('a')}
      {createMessage('b')}
    </>,
  )
  const tap = (index: number) => act(async () => fireEvent.press(screen.getAllByLabelText(/语音/)[index]))
  const player = () => players.get('a#.0') as FakePlayer
  await tap(0)
  await player().emit('statusChange', { status: 'readyToPlay' })
  await player().emit('timeUpdate', { currentTime: 7 })
  await tap(1)
  expect(screen.UNSAFE_getAllByType('VideoView' as never)).toHaveLength(1)
  await tap(0)
  expect(player().currentTime).toBe(7)
  expect(read).toHaveBeenCalledTimes(2)
})

test('loads a voice message only once to find out its duration, even if its row is mounted again', async () => {
  const player = new FakePlayer()
  const createPlayer = jest.mocked(useVideoPlayer).mockReset()
  createPlayer.mockReturnValue(player as never)
  const onLoad = jest.fn()
  const message = <AudioMessagePlayer uri="lesson" maxWidth={300} onFirstPlay={jest.fn()} onLoad={onLoad} />
  const { unmount } = render(message)
  await act(async () => {})
  await player.emit('statusChange', { status: 'readyToPlay', duration: 7 })
  unmount()
  createPlayer.mockClear()
  render(message)
  await act(async () => {})
  expect(createPlayer).not.toHaveBeenCalled()
  expect(onLoad.mock.calls).toEqual([[7], [7]])
})
