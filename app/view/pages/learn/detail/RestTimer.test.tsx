/*
 * Checks when the countdown is visible and what it reads, with a faked clock.
 */
import { act, render, screen } from '@testing-library/react-native'
import { RestTimer } from './RestTimer'

/**
 * Joins the texts in screen order; a hidden countdown gives an empty string.
 */
const shown = () =>
  screen
    .queryAllByText(/./)
    .map(({ props }) => props.children)
    .join('')

// Exactly 7 days left is still shown, one second more is not.
test.each([
  ['2026-03-12 12:00:00', '距离停售7天00时00分00秒'],
  ['2026-03-12 12:00:01', ''],
  ['2026-03-05 13:02:05', '距离停售0天01时02分05秒'],
  ['2026-03-05 11:59:59', ''],
  ['0001-01-01 00:00:00', ''],
])('at 2026-03-05 12:00:00, a sale that ends at %s shows "%s"', (endTime, text) => {
  jest.useFakeTimers({ now: new Date(2026, 2, 5, 12) })
  render(<RestTimer endTime={endTime} />)
  expect(shown()).toBe(text)
})

// The clock jumps an hour but the timer ticks once, so counting ticks would fail: 13:02:05 -
// 13:00:01 = 2:04.
test('shows the correct time left after the app was suspended', () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 5, 12) })
  render(<RestTimer endTime="2026-03-05 13:02:05" />)
  jest.setSystemTime(new Date(2026, 2, 5, 13))
  act(() => jest.advanceTimersByTime(1000))
  expect(shown()).toBe('距离停售0天00时02分04秒')
})
