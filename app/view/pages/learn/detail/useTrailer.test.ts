/*
 * Runs `useTrailer` without a player: the tests report player states and scroll offsets themselves
 * and check what the hook returns. The daily counter and the preferred server outlive a single
 * test, so each test uses its own content ids, and the order of the tests matters.
 */
import { act, renderHook } from '@testing-library/react-native'
import type { VideoState } from '@/components/content/video/useVideo'
import { toImmutable } from '@/core/util/immutable'
import type { Course } from '@/view/shared/lessonModel'
import { useTrailer } from './useTrailer'

const course = toImmutable({ playURL: 'one', playURL2: 'two' }) as unknown as Course

/**
 * The empty `act` lets the asynchronous first-visit check finish, so the start options are set.
 * `result.current` is read anew on each use, since every render creates new handlers.
 */
async function open(contentId: string) {
  const { result } = renderHook(() => useTrailer(course, contentId))
  await act(async () => {})
  return {
    video: () => result.current,
    scroll: (offset: number) => act(() => result.current.scrollY.setValue(offset)),
    report: (...states: VideoState[]) => {
      for (const state of states) act(() => result.current.player.onStateChange({ state }))
    },
  }
}

// Both visits use the same id, because visits are counted per id.
test('plays automatically only on the first visit', async () => {
  expect((await open('1')).video().player.autoPlay).toBe(true)
  expect((await open('1')).video().player.autoPlay).toBe(false)
})

test('keeps the video in view once it plays, until it is paused at the top of the page', async () => {
  const { video, scroll, report } = await open('2')
  report('prepare', 'pause')
  expect(video().isPinned).toBe(false)
  report('play')
  scroll(100)
  report('pause')
  expect(video().isPinned).toBe(true)
  scroll(0)
  report('play', 'pause')
  expect(video().isPinned).toBe(false)
})

// The first error switches servers, the second doesn't. The last line opens another course to show
// that the choice is shared.
test('continues from the other server after an error, and uses that server for the next course', async () => {
  const { video, report } = await open('3')
  expect(video().uri).toBe('two')
  report('play')
  act(() => video().player.onTimeChange({ currentTime: 7000 }))
  report('error')
  expect(video().player).toMatchObject({ source: { uri: 'one', initialTime: 7000 }, autoPlay: true })
  report('error')
  expect(video().uri).toBe('one')
  expect((await open('4')).video().uri).toBe('one')
})
