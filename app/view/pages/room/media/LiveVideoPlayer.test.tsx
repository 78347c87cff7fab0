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

test('a film gives its player back when another one begins, and goes on where it was', async () => {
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

test('a film that its teacher replaces waits for a tap, and begins at its start', async () => {
  render(<LiveVideoPlayer uri="a" width={300} />)
  await tap(0)
  await players[0].emit('timeUpdate', { currentTime: 7 })
  screen.rerender(<LiveVideoPlayer uri="b" width={300} />)
  expect(players).toHaveLength(1)
  await tap(0)
  expect(players[1].currentTime).toBe(0)
})
