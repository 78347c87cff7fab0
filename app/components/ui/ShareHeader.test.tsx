import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef, Profiler } from 'react'
import { getStatusBarOption } from '@/core/framework/statusBar'
import { ShareHeader, type ShareHeaderHandle } from './ShareHeader'

function open(type?: 'video') {
  const header = createRef<ShareHeaderHandle>()
  render(<ShareHeader ref={header} type={type} onShare={() => ({})} />)
  return (progress: number) => {
    act(() => header.current?.seekTo(progress))
    return getStatusBarOption().style
  }
}

test('the status bar stays readable while the page scrolls', () => {
  const seekTo = open()
  expect(seekTo(0.5)).toBe('dark-content')
  expect(seekTo(0.49)).toBe('light-content')
})

test('over a video the status bar stays light', () => {
  expect(open('video')(1)).toBe('light-content')
})

test('a page that scrolls on below the white bar draws the header no more', () => {
  const header = createRef<ShareHeaderHandle>()
  const draw = jest.fn()
  render(
    <Profiler id="header" onRender={draw}>
      <ShareHeader ref={header} onShare={() => ({})} />
    </Profiler>,
  )
  const seekTo = (progress: number) => act(() => header.current?.seekTo(progress))
  seekTo(1)
  draw.mockClear()
  seekTo(1)
  expect(draw).not.toHaveBeenCalled()
  seekTo(0.9)
  expect(draw).toHaveBeenCalled()
})

test('the collect button says whether the content is collected', () => {
  const collect = jest.fn()
  render(<ShareHeader isCollected onCollect={collect} onShare={() => ({})} />)
  fireEvent.press(screen.getByText('已收藏'))
  expect(collect).toHaveBeenCalledTimes(1)
})
