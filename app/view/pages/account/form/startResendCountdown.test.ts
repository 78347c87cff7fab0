import { startResendCountdown } from './startResendCountdown'

test('counts the time during which the app is in the background and timers stand still', () => {
  jest.useFakeTimers()
  const steps: number[] = []
  const take = () => steps.splice(0)
  startResendCountdown((left) => steps.push(left))
  jest.advanceTimersByTime(2000)
  expect(take()).toEqual([60, 59, 58])
  jest.setSystemTime(Date.now() + 40_000)
  jest.advanceTimersByTime(1000)
  expect(take()).toEqual([17])
  jest.setSystemTime(Date.now() + 40_000)
  jest.advanceTimersByTime(5000)
  expect(take()).toEqual([0])
  jest.useRealTimers()
})
