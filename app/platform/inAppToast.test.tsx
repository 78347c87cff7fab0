import { act, render, screen } from '@testing-library/react-native'
import { InAppToast, showInAppToast } from './inAppToast'

test('shows only the latest toast, and hides it after a while', () => {
  jest.useFakeTimers()
  render(<InAppToast />)
  act(() => showInAppToast('已收藏'))
  act(() => jest.advanceTimersByTime(1500))
  act(() => showInAppToast('已取消'))
  act(() => jest.advanceTimersByTime(1500))
  expect([screen.queryByText('已收藏'), screen.queryByText('已取消')]).toEqual([null, expect.anything()])
  act(() => jest.advanceTimersByTime(1500))
  expect(screen.queryByText('已取消')).toBeNull()
})
