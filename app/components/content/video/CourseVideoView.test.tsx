import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useVideoPlayer } from 'expo-video'
import { createRef } from 'react'
import { AppState, DeviceEventEmitter, ScrollView } from 'react-native'
import { FakePlayer } from '@/testing/FakePlayer'
import { type CourseVideoHandle, CourseVideoView } from './CourseVideoView'

const uri = 'https://a.test/1.mp4'
let player: FakePlayer
const handle = createRef<CourseVideoHandle>()
const onStateChange = jest.fn()
const onTimeChange = jest.fn()
const states = () => onStateChange.mock.calls.map(([{ state }]) => state)

beforeEach(async () => {
  // The controls hide after a few seconds. With real timers, tests on a slow machine would fail.
  jest.useFakeTimers()
  jest.clearAllMocks()
  player = new FakePlayer()
  jest.mocked(useVideoPlayer).mockReturnValue(player as never)
  render(
    <CourseVideoView ref={handle} source={{ uri, initialTime: 5000 }} autoPlay {...{ onStateChange, onTimeChange }} />,
  )
  await player.emit('statusChange', { status: 'readyToPlay' })
})

test('reports the state and the position of the video to the page', async () => {
  expect(player.currentTime).toBe(5)
  await player.emit('timeUpdate', { currentTime: 5.5 })
  await player.emit('statusChange', { status: 'loading' })
  await player.emit('playingChange', { isPlaying: false })
  await player.emit('statusChange', { status: 'readyToPlay' })
  await player.emit('playToEnd')
  expect(states()).toEqual(['prepare', 'play', 'prepare', 'play', 'stop'])
  expect(onTimeChange.mock.calls).toEqual([[{ currentTime: 5500, duration: 20_000 }]])
})

test('restarts the same video if its id changes', async () => {
  await player.emit('timeUpdate', { currentTime: 19 })
  await player.emit('playToEnd')
  await act(async () => screen.rerender(<CourseVideoView source={{ uri, id: 'next' }} autoPlay />))
  expect([player.currentTime, player.play.mock.calls.length]).toEqual([0, 2])
})

test('a video that was interrupted by a phone call stays paused until the user presses play', async () => {
  await player.emit('playingChange', { isPlaying: false })
  act(() => handle.current?.onPause())
  await act(async () => handle.current?.onResume())
  expect([states().at(-1), player.play.mock.calls.length]).toEqual(['pause', 1])
  await act(async () => fireEvent.press(screen.getByLabelText('播放')))
  expect([states().at(-1), player.play.mock.calls.length]).toEqual(['play', 2])
})

test('pauses when the page loses focus, and resumes when it is focused again', async () => {
  act(() => handle.current?.onPause())
  expect(states().at(-1)).toBe('pause')
  expect(player.pause).toHaveBeenCalled()
  await act(async () => handle.current?.onResume())
  expect(states().at(-1)).toBe('play')
})

test('shows errors that occurred before the listeners were added; pressing the message reloads the video', async () => {
  player.status = 'error'
  await act(async () => screen.rerender(<CourseVideoView source={{ uri, id: 'next' }} autoPlay />))
  const failed = jest.mocked(useVideoPlayer).mock.lastCall?.[0]
  player.status = 'loading'
  await act(async () => fireEvent.press(screen.getByText('视频加载失败，点击重试')))
  expect(jest.mocked(useVideoPlayer).mock.lastCall?.[0]).not.toBe(failed)
})

test('is as loud as before soon after Android 7 has halved the volume for the sound of a notification', async () => {
  await player.emit('volumeChange', { volume: 0.5 })
  // The player may still be lowering the volume.
  expect(player).toMatchObject({ volume: 0.5 })
  await player.emit('timeUpdate', { currentTime: 5.5 })
  expect(player).toMatchObject({ volume: 1 })
})

test.each([
  ['the app goes to the background', () => jest.mocked(AppState.addEventListener).mock.lastCall?.[1]('background')],
  ['the headphones are unplugged', () => DeviceEventEmitter.emit('headphonesGone')],
])('a video that is still loading when %s does not start later', async (_what, happen) => {
  await player.emit('statusChange', { status: 'loading' })
  act(() => void happen())
  await player.emit('statusChange', { status: 'readyToPlay' })
  expect([states().at(-1), player.pause.mock.calls.length]).toEqual(['pause', 1])
})

test('a video that is opened while the app is in the background does not start by itself', async () => {
  AppState.currentState = 'background'
  await act(async () =>
    screen.rerender(<CourseVideoView source={{ uri, id: 'next' }} autoPlay onStateChange={onStateChange} />),
  )
  AppState.currentState = 'active'
  expect([states().at(-1), player.play.mock.calls.length]).toEqual(['pause', 1])
})

test('reports hidden controls while a menu is open, so that the page hides its header, which would cover the menu', async () => {
  const onControlShowStateChange = jest.fn()
  const menu = { definitions: ['高清', '标清'], definition: 0 }
  screen.rerender(<CourseVideoView source={{ uri }} {...menu} {...{ onControlShowStateChange }} />)
  await act(async () => fireEvent.press(screen.getByLabelText('视频')))
  await act(async () => fireEvent.press(screen.getByText('高清')))
  await act(async () => fireEvent.press(screen.getByLabelText('关闭')))
  expect(onControlShowStateChange.mock.calls.map(([{ state }]) => state)).toEqual(['show', 'hide', 'show'])
})

test('the open text about a step is replaced by that of the next step, from its top, or closes if there is none', async () => {
  const show = (text?: string) =>
    act(async () => screen.rerender(<CourseVideoView source={{ uri }} autoPlay stepIntroduce={text} />))
  const getPanel = () => screen.UNSAFE_getByType(ScrollView).instance
  await show('<p>Mix</p>')
  fireEvent.press(screen.getByLabelText('视频'))
  fireEvent.press(screen.getByText('图文'))
  const former = getPanel()
  await show('<p>Bake</p>')
  expect(getPanel()).not.toBe(former)
  await show()
  expect(screen.queryByLabelText('关闭')).toBeNull()
})
