import { NavigationContext } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef, Profiler } from 'react'
import { applyStatusBar, getStatusBarOption } from '@/core/framework/statusBar'
import { ShareHeader, type ShareHeaderHandle } from './ShareHeader'

function open(type?: 'video') {
  const header = createRef<ShareHeaderHandle>()
  render(<ShareHeader ref={header} type={type} onShare={() => ({})} />)
  return (progress: number) => {
    act(() => header.current?.seekTo(progress))
    return getStatusBarOption().style
  }
}

test('the status bar icons are white over the picture and dark on the white bar', () => {
  const seekTo = open()
  expect(seekTo(0.5)).toBe('dark-content')
  expect(seekTo(0.49)).toBe('light-content')
})

test('the status bar icons stay white over a video', () => {
  expect(open('video')(1)).toBe('light-content')
})

test('a page that scrolls while another one covers it does not change the status bar', () => {
  applyStatusBar({ style: 'light-content' })
  const header = createRef<ShareHeaderHandle>()
  const coveredScreen = { isFocused: () => false, addListener: () => () => {} }
  render(
    <NavigationContext value={coveredScreen as never}>
      <ShareHeader ref={header} onShare={() => ({})} />
    </NavigationContext>,
  )
  act(() => header.current?.seekTo(1))
  expect(getStatusBarOption().style).toBe('light-content')
})

test('does not re-render while the page scrolls on below the opaque bar', () => {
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

test('the collect button shows whether the content is collected', () => {
  const collect = jest.fn()
  render(<ShareHeader isCollected onCollect={collect} onShare={() => ({})} />)
  fireEvent.press(screen.getByText('已收藏'))
  expect(collect).toHaveBeenCalledTimes(1)
})
