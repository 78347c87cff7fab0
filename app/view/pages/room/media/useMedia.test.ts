import { act, renderHook } from '@testing-library/react-native'
import { useVideoPlayer } from 'expo-video'
import { FakePlayer } from '@/testing/FakePlayer'
import { useMedia } from './useMedia'

test.each([
  ['has ended', 'playToEnd', { status: 'idle', currentTime: 20 }],
  ['has failed', 'statusChange', { status: 'error' }],
])('a voice message that %s can be heard again after another one', async (_what, event, payload) => {
  const players = new Map<unknown, FakePlayer>()
  jest.mocked(useVideoPlayer).mockImplementation((address) => {
    if (!players.has(address)) players.set(address, new FakePlayer())
    return players.get(address) as never
  })
  const { result } = renderHook(() => useMedia({ uri: 'first' }))
  const player = () => result.current.player as unknown as FakePlayer
  await player().emit('statusChange', { status: 'readyToPlay' })
  await player().emit(event, payload)
  renderHook(() => useMedia({ uri: 'second' }))
  await act(async () => result.current.toggle())
  // At its end, and after a failure, a phone's player takes no notice of `play`.
  expect(player()).toMatchObject({ status: expect.not.stringMatching('error'), currentTime: 0 })
  expect(result.current.isPlaying).toBe(true)
})
