import { render, screen } from '@testing-library/react-native'
import { act } from 'react'
import { SecondTapShield, shouldIgnoreTouch } from './SecondTapShield'

jest.useFakeTimers()

const wait = (time: number) => act(() => void jest.advanceTimersByTime(time))
const isUp = () => screen.toJSON() !== null

test('ignores the second tap of a double tap on new content, even if a busy phone delivers it late', () => {
  wait(1000)
  const first = performance.now()
  expect(shouldIgnoreTouch(first)).toBe(false)
  wait(100)
  render(<SecondTapShield />)
  wait(250)
  expect(isUp()).toBe(true)
  wait(100)
  expect(isUp()).toBe(false)
  expect(shouldIgnoreTouch(first + 150)).toBe(true)
  expect(shouldIgnoreTouch(first + 450)).toBe(false)
  // No new content has appeared since the last touch.
  expect(shouldIgnoreTouch(first + 500)).toBe(false)
})

test('ignores taps that began before the new content appeared on a slow phone', () => {
  wait(1000)
  const first = performance.now()
  shouldIgnoreTouch(first)
  wait(900)
  render(<SecondTapShield />)
  wait(150)
  expect(isUp()).toBe(true)
  expect(shouldIgnoreTouch(first + 800)).toBe(true)
  wait(100)
  expect(isUp()).toBe(false)
  expect(shouldIgnoreTouch(performance.now())).toBe(false)
})
