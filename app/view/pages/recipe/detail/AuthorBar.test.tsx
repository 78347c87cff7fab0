import { act, render, screen } from '@testing-library/react-native'
import { Animated } from 'react-native'
import { emptyRecipe } from '../recipe'
import { AuthorBar } from './AuthorBar'
import { getCoverHeight } from './RecipeIntro'

jest.useFakeTimers()

test('shows the author while the user scrolls up below the cover, and always after the steps', () => {
  const scrollY = new Animated.Value(0)
  const draw = (canShowFocusFloat = false) => (
    <AuthorBar
      recipe={emptyRecipe.set('clientName', '小麦')}
      scrollY={scrollY}
      canShowFocusFloat={canShowFocusFloat}
      followAndUnFollow={jest.fn()}
    />
  )
  const cover = getCoverHeight(emptyRecipe)
  const isAuthorShown = (...offsets: number[]) => {
    for (const offset of offsets) {
      act(() => scrollY.setValue(offset))
      act(() => jest.advanceTimersByTime(600))
    }
    return screen.queryByText('小麦', { includeHiddenElements: false }) !== null
  }
  render(draw())
  expect(isAuthorShown(cover + 100, cover + 900)).toBe(false)
  expect(isAuthorShown(cover + 600)).toBe(true)
  expect(isAuthorShown(cover)).toBe(false)
  expect(isAuthorShown(cover + 900)).toBe(false)
  screen.rerender(draw(true))
  expect(isAuthorShown(cover + 1000)).toBe(true)
})
