import { closeLoading, openLoading } from './loading'
import { page } from './page'

let isShown = false
jest.spyOn(page, 'showLoading').mockImplementation(() => {
  isShown = true
})
jest.spyOn(page, 'hideLoading').mockImplementation(() => {
  isShown = false
})
beforeEach(() => jest.useFakeTimers())

test('a forgotten spinner ends ten seconds after the last call', () => {
  openLoading()
  jest.advanceTimersByTime(3000)
  openLoading()
  jest.advanceTimersByTime(9999)
  expect(isShown).toBe(true)
  jest.advanceTimersByTime(1)
  expect(isShown).toBe(false)
})

test('closing once ends every call, and nothing of them hides a later spinner', () => {
  openLoading()
  openLoading()
  closeLoading()
  expect(isShown).toBe(false)
  openLoading(100_000)
  jest.advanceTimersByTime(99_999)
  expect(isShown).toBe(true)
  closeLoading()
})
