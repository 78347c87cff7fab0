import { fireEvent, render, screen } from '@testing-library/react-native'
import { ScrollView } from 'react-native'
import { getLayouts, WaterfallList } from './WaterfallList'

test('puts each item into the shortest column', () => {
  const { layouts, height } = getLayouts([100, 200, 100, 100], 150, 2)
  expect(layouts.map(({ left, top }) => [left, top])).toEqual([
    [0, 0],
    [150, 0],
    [0, 100],
    [0, 200],
  ])
  expect(height).toBe(300)
})

test('calls onEndReached each time the user reaches the end, as the last request may have failed', () => {
  jest.useFakeTimers()
  const loadMore = jest.fn()
  render(
    <WaterfallList data={[]} width={300} heightForItem={() => 0} renderItem={() => null} onEndReached={loadMore} />,
  )
  const scroll = (y: number) => {
    fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), {
      nativeEvent: { contentOffset: { y }, contentSize: { height: 300 }, layoutMeasurement: { height: 150 } },
    })
    jest.runAllTimers()
  }
  scroll(50)
  expect(loadMore).not.toHaveBeenCalled()
  scroll(140)
  scroll(150)
  expect(loadMore).toHaveBeenCalledTimes(2)
})
