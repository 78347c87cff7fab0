import { fireEvent, render, screen } from '@testing-library/react-native'
import { act } from 'react'
import { noticeTouch, SecondTapShield } from './SecondTapShield'

jest.useFakeTimers()

const wait = (time: number) => act(() => void jest.advanceTimersByTime(time))
const isUp = () => screen.toJSON() !== null

test('what a tap has opened ignores the rest of a double tap, also on a slow phone, and no other tap', () => {
  render(<SecondTapShield />)
  expect(isUp()).toBe(false)

  noticeTouch()
  wait(600)
  render(<SecondTapShield />)
  expect(isUp()).toBe(true)
  wait(250)
  expect(isUp()).toBe(false)

  noticeTouch()
  render(<SecondTapShield />)
  wait(350)
  fireEvent(screen.root, 'responderGrant')
  wait(100)
  expect(isUp()).toBe(true)
  fireEvent(screen.root, 'responderRelease')
  wait(100)
  expect(isUp()).toBe(false)
})
