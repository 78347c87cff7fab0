import { render, screen } from '@testing-library/react-native'
import { Animated, ScrollView, View } from 'react-native'
import * as navigation from '@/core/navigation/useIsInFront'
import { LoopPager, PAGE_WIDTH } from './LoopPager'

test('the pages turn by themselves, but not on a covered screen', () => {
  jest.useFakeTimers()
  const isInFront = jest.spyOn(navigation, 'useIsInFront').mockReturnValue(true)
  const pager = () => <LoopPager count={3} renderPage={() => <View />} offset={new Animated.Value(PAGE_WIDTH)} />
  render(pager())
  const scrollTo = jest.spyOn(screen.UNSAFE_getByType(ScrollView).instance, 'scrollTo')
  const turnsWithin = (seconds: number) => {
    scrollTo.mockClear()
    jest.advanceTimersByTime(seconds * 1000)
    return scrollTo.mock.calls.length
  }
  expect(turnsWithin(11)).toBe(2)

  isInFront.mockReturnValue(false)
  screen.rerender(pager())
  expect(turnsWithin(60)).toBe(0)
})
