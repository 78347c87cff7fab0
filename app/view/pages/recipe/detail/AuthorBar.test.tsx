import { act, render, screen } from '@testing-library/react-native'
import { Animated } from 'react-native'
import { emptyRecipe } from '../recipe'
import { AuthorBar } from './AuthorBar'
import { coverHeight } from './CoverBlock'

jest.useFakeTimers()

test('the author is offered to who scrolls back below the cover, and to everybody after the steps', () => {
  const scrollY = new Animated.Value(0)
  const draw = (canShowFocusFloat = false) => (
    <AuthorBar
      recipe={emptyRecipe.set('clientName', '小麦')}
      scrollY={scrollY}
      canShowFocusFloat={canShowFocusFloat}
      followAndUnFollow={jest.fn()}
    />
  )
  const cover = coverHeight(emptyRecipe)
  const offers = (...offsets: number[]) => {
    for (const offset of offsets) {
      act(() => scrollY.setValue(offset))
      act(() => jest.advanceTimersByTime(600))
    }
    return screen.queryByText('小麦', { includeHiddenElements: false }) !== null
  }
  render(draw())
  expect(offers(cover + 100, cover + 900)).toBe(false)
  expect(offers(cover + 600)).toBe(true)
  expect(offers(cover)).toBe(false)
  expect(offers(cover + 900)).toBe(false)
  screen.rerender(draw(true))
  expect(offers(cover + 1000)).toBe(true)
})
