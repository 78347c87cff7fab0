import { fireEvent, render, screen } from '@testing-library/react-native'
import { SeekBar } from './SeekBar'

const player = { currentTime: 0, duration: 100, addListener: () => ({ remove() {} }) }

test('a finger that drags the video to its end may leave the bar', () => {
  const seek = jest.fn()
  render(<SeekBar player={player as never} onSeek={seek} />)
  const bar = screen.getByLabelText('进度')
  fireEvent(bar, 'layout', { nativeEvent: { layout: { width: 256 } } })
  // A phone tells the place in whatever lies under the finger by then: here the length at the bar's right.
  fireEvent(bar, 'responderGrant', { nativeEvent: { pageX: 180, locationX: 128 } })
  fireEvent(bar, 'responderMove', { nativeEvent: { pageX: 330, locationX: 12 } })
  fireEvent(bar, 'responderRelease', { nativeEvent: { pageX: 330, locationX: 12 } })
  expect(seek).toHaveBeenCalledWith(100)
})
