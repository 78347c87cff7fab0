import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useVideoPlayer } from 'expo-video'
import { useState } from 'react'
import { FakePlayer } from '@/testing/FakePlayer'
import { LiveVideoPlayer } from './LiveVideoPlayer'

const players: FakePlayer[] = []
beforeEach(() => {
  players.length = 0
  jest.mocked(useVideoPlayer).mockImplementation(() => {
    const [player] = useState(() => new FakePlayer())
    if (!players.includes(player)) players.push(player)
    return player as never
  })
})

const tap = (index: number) => act(async () => fireEvent.press(screen.getAllByLabelText(/视频/)[index]))

test('releases the player when another video starts, and later continues at the same position', async () => {
  render(
    <>
      <LiveVideoPlayer uri="a" width={300} />
      <LiveVideoPlayer uri="b" width={300} />
    </>,
  )
  await tap(0)
  await players[0].emit('timeUpdate', { currentTime: 7 })
  await tap(1)
  expect(screen.UNSAFE_getAllByType('VideoView' as never)).toHaveLength(1)
  await tap(0)
  expect(players[2].currentTime).toBe(7)
  expect(players[2].play).toHaveBeenCalled()
})

test('waits for a tap after the video was replaced, and starts the new one at the beginning', async () => {
  render(<LiveVideoPlayer uri="a" width={300} />)
  await tap(0)
  await players[0].emit('timeUpdate', { currentTime: 7 })
  screen.rerender(<LiveVideoPlayer uri="b" width={300} />)
  expect(players).toHaveLength(1)
  await tap(0)
  expect(players[1].currentTime).toBe(0)
})
