import { render, screen } from '@testing-library/react-native'
import { act } from 'react'
import { isMisled, SecondTapShield } from './SecondTapShield'

jest.useFakeTimers()

const wait = (time: number) => act(() => void jest.advanceTimersByTime(time))
const isUp = () => screen.toJSON() !== null

test('what a tap has opened ignores the rest of a double tap, also when a busy phone hands it on late', () => {
  wait(1000)
  const first = performance.now()
  expect(isMisled(first)).toBe(false)
  wait(100)
  render(<SecondTapShield />)
  wait(250)
  expect(isUp()).toBe(true)
  wait(100)
  expect(isUp()).toBe(false)
  expect(isMisled(first + 150)).toBe(true)
  expect(isMisled(first + 450)).toBe(false)
  // Nothing has changed since then.
  expect(isMisled(first + 500)).toBe(false)
})

test('what a slow phone draws late was not there for the taps before', () => {
  wait(1000)
  const first = performance.now()
  isMisled(first)
  wait(900)
  render(<SecondTapShield />)
  wait(150)
  expect(isUp()).toBe(true)
  expect(isMisled(first + 800)).toBe(true)
  wait(100)
  expect(isUp()).toBe(false)
  expect(isMisled(performance.now())).toBe(false)
})
