import { fireEvent, render, screen } from '@testing-library/react-native'
import { SeekBar } from './SeekBar'

const player = { currentTime: 0, duration: 100, addListener: () => ({ remove() {} }) }

test('seeks to the end of the video when the finger is dragged beyond the end of the bar', () => {
  const seek = jest.fn()
  render(<SeekBar player={player as never} onSeek={seek} />)
  const bar = screen.getByLabelText('进度')
  fireEvent(bar, 'layout', { nativeEvent: { layout: { width: 256 } } })
  // On phones, `locationX` is relative to the view under the finger: here the duration to the right of the bar.
  fireEvent(bar, 'responderGrant', { nativeEvent: { pageX: 180, locationX: 128 } })
  fireEvent(bar, 'responderMove', { nativeEvent: { pageX: 330, locationX: 12 } })
  fireEvent(bar, 'responderRelease', { nativeEvent: { pageX: 330, locationX: 12 } })
  expect(seek).toHaveBeenCalledWith(100)
})
