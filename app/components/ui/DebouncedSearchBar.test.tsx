/*
 * Uses fake timers to check when the search bar calls `onSearch` and with which text.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { DebouncedSearchBar } from './DebouncedSearchBar'

test('searches after a pause in typing, or immediately when the search key is pressed', () => {
  jest.useFakeTimers()
  const onSearch = jest.fn()
  const { unmount } = render(<DebouncedSearchBar onSearch={onSearch} />)
  const field = screen.getByPlaceholderText('搜索食谱/食材')
  const wait = (time: number) => act(() => jest.advanceTimersByTime(time))

  fireEvent.changeText(field, '蛋')
  wait(1000)
  fireEvent.changeText(field, '蛋糕')
  // The second edit restarted the delay of 1500 ms, so the search is due 2500 ms after the first
  // edit, not 1500.
  wait(1499)
  expect(onSearch).not.toHaveBeenCalled()
  wait(1)
  expect(onSearch.mock.calls).toEqual([['蛋糕']])

  fireEvent.changeText(field, '可颂')
  fireEvent(field, 'submitEditing', { nativeEvent: { text: '可颂' } })
  expect(onSearch.mock.calls).toEqual([['蛋糕'], ['可颂']])
  // Leaves a search pending, which unmounting must drop.
  fireEvent.changeText(field, '贝果')
  unmount()
  wait(5000)
  expect(onSearch).toHaveBeenCalledTimes(2)
})
