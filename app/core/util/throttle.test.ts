import { throttle } from './throttle'

test('runs the task immediately, and once more for all calls shortly after', () => {
  jest.useFakeTimers()
  const task = jest.fn()
  const run = throttle(task, 5000)
  for (const _call of [1, 2, 3]) run()
  expect(task).toHaveBeenCalledTimes(1)
  jest.advanceTimersByTime(5000)
  expect(task).toHaveBeenCalledTimes(2)
  jest.advanceTimersByTime(5000)
  run()
  expect(task).toHaveBeenCalledTimes(3)
})
