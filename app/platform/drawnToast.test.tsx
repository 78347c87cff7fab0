import { act, render, screen } from '@testing-library/react-native'
import { DrawnToast, drawToast } from './drawnToast'

test('the latest text is there for a while', () => {
  jest.useFakeTimers()
  render(<DrawnToast />)
  act(() => drawToast('已收藏'))
  act(() => jest.advanceTimersByTime(1500))
  act(() => drawToast('已取消'))
  act(() => jest.advanceTimersByTime(1500))
  expect([screen.queryByText('已收藏'), screen.queryByText('已取消')]).toEqual([null, expect.anything()])
  act(() => jest.advanceTimersByTime(1500))
  expect(screen.queryByText('已取消')).toBeNull()
})
