import { delay } from '@/core/util/delay'
import { closeLoading, openLoading, withLoading } from './loading'
import { page } from './page'

let isShown = false
jest.spyOn(page, 'showLoading').mockImplementation(() => {
  isShown = true
})
jest.spyOn(page, 'hideLoading').mockImplementation(() => {
  isShown = false
})
beforeEach(() => jest.useFakeTimers())

test('hides the spinner ten seconds after the last openLoading if closeLoading is never called', () => {
  openLoading()
  jest.advanceTimersByTime(3000)
  openLoading()
  jest.advanceTimersByTime(9999)
  expect(isShown).toBe(true)
  jest.advanceTimersByTime(1)
  expect(isShown).toBe(false)
})

test('shows the spinner until all tasks are done, even if closeLoading is called in the meantime', async () => {
  const long = withLoading(delay(40_000))
  const short = withLoading(delay(1000))
  openLoading()
  closeLoading()
  await jest.advanceTimersByTimeAsync(39_999)
  await short
  expect(isShown).toBe(true)
  await jest.advanceTimersByTimeAsync(1)
  await long
  expect(isShown).toBe(false)
})

test('one closeLoading ends all earlier openLoading calls, and their timeouts do not hide a later spinner', () => {
  openLoading()
  openLoading()
  closeLoading()
  expect(isShown).toBe(false)
  openLoading(100_000)
  jest.advanceTimersByTime(99_999)
  expect(isShown).toBe(true)
  closeLoading()
})
