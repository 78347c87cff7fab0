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

test('a forgotten spinner ends ten seconds after the last call', () => {
  openLoading()
  jest.advanceTimersByTime(3000)
  openLoading()
  jest.advanceTimersByTime(9999)
  expect(isShown).toBe(true)
  jest.advanceTimersByTime(1)
  expect(isShown).toBe(false)
})

test('a task keeps its spinner until it is done, whatever else begins or ends meanwhile', async () => {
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
