import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useVideoPlayer } from 'expo-video'
import { useState } from 'react'
import { toImmutable } from '@/core/util/immutable'
import { FakePlayer } from '@/testing/FakePlayer'
import type { GuideBlockEntryList } from './guideTypes'
import { VideoBlock } from './VideoBlock'

test('starting a video pauses the other one on the page, which can then be continued', async () => {
  const players: FakePlayer[] = []
  jest.mocked(useVideoPlayer).mockImplementation(() => {
    const [player] = useState(() => new FakePlayer())
    if (!players.includes(player)) players.push(player)
    return player as never
  })
  const items = [1, 2].map((key) => ({ key, link: `https://a.test/${key}.mp4`, image: '' }))
  render(<VideoBlock itemsData={toImmutable(items) as GuideBlockEntryList} autoPlay />)
  const [first, second] = players
  for (const player of players) await player.emit('statusChange', { status: 'readyToPlay' })
  expect([first.play, second.play].map(({ mock }) => mock.calls.length)).toEqual([1, 0])

  const pressPlay = () => act(async () => fireEvent.press(screen.getByLabelText('播放')))
  await pressPlay()
  expect([first.pause, second.pause].map(({ mock }) => mock.calls.length)).toEqual([1, 0])
  await pressPlay()
  expect([first.play, second.pause].map(({ mock }) => mock.calls.length)).toEqual([2, 1])
})
