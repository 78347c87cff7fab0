/*
 * Checks autoplay with fake timers by counting the `scrollTo` calls that the carousel makes on its
 * scroll view.
 */
import { render, screen } from '@testing-library/react-native'
import { Animated, ScrollView, View } from 'react-native'
import * as navigation from '@/core/navigation/useIsScreenFocused'
import { Carousel, PAGE_WIDTH } from './Carousel'

test('advances automatically, but not while another screen is focused', () => {
  jest.useFakeTimers()
  const isInFront = jest.spyOn(navigation, 'useIsScreenFocused').mockReturnValue(true)
  const pager = () => <Carousel count={3} renderPage={() => <View />} offset={new Animated.Value(PAGE_WIDTH)} />
  render(pager())
  const scrollTo = jest.spyOn(screen.UNSAFE_getByType(ScrollView).instance, 'scrollTo')
  const turnsWithin = (seconds: number) => {
    scrollTo.mockClear()
    jest.advanceTimersByTime(seconds * 1000)
    return scrollTo.mock.calls.length
  }
  // Pages turn every 5 seconds, so 11 seconds cover the turns at 5 and 10.
  expect(turnsWithin(11)).toBe(2)

  // The mocked hook is read only during rendering, so the new value needs a rerender.
  isInFront.mockReturnValue(false)
  screen.rerender(pager())
  expect(turnsWithin(60)).toBe(0)
})
