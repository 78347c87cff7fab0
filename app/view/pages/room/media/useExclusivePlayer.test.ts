import { act, renderHook } from '@testing-library/react-native'
import { useVideoPlayer } from 'expo-video'
import { FakePlayer } from '@/testing/FakePlayer'
import { useExclusivePlayer } from './useExclusivePlayer'

test.each([
  ['has ended', 'playToEnd', { status: 'idle', currentTime: 20 }],
  ['has failed', 'statusChange', { status: 'error' }],
])('restarts a voice message that %s, even if another one was started since', async (_what, event, payload) => {
  const players = new Map<unknown, FakePlayer>()
  jest.mocked(useVideoPlayer).mockImplementation((address) => {
    if (!players.has(address)) players.set(address, new FakePlayer())
    return players.get(address) as never
  })
  const { result } = renderHook(() => useExclusivePlayer({ uri: 'first' }))
  const player = () => result.current.player as unknown as FakePlayer
  await player().emit('statusChange', { status: 'readyToPlay' })
  await player().emit(event, payload)
  renderHook(() => useExclusivePlayer({ uri: 'second' }))
  await act(async () => result.current.toggle())
  // On phones, `play` has no effect after the end or an error, so the player has to rewind or reload first.
  expect(player()).toMatchObject({ status: expect.not.stringMatching('error'), currentTime: 0 })
  expect(result.current.isPlaying).toBe(true)
})
