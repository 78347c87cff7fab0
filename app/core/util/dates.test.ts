import { countdown, format, getInterval, parseByFormat } from './dates'

const SERVER_TIME = 'yyyy-MM-dd hh:mm:ss'
const now = new Date(2024, 2, 5, 19, 8, 9, 7)

beforeEach(() => jest.useFakeTimers({ now }))
afterEach(() => jest.useRealTimers())

test.each([
  [SERVER_TIME, '2024-03-05 19:08:09'],
  ['MM-dd hh:mm', '03-05 19:08'],
  ['yyyy年M月d日', '2024年3月5日'],
  ['yy/q S', '24/1 7'],
])('formats a date with the pattern "%s" as %s', (pattern, text) => {
  expect(format(now, pattern)).toBe(text)
})

test.each([
  [SERVER_TIME, '2024-03-05 07:08:09', new Date(2024, 2, 5, 7, 8, 9)],
  ['MM/dd/yyyy', '3/5/2024', new Date(2024, 2, 5)],
  ['yyyy-MM', '2024-03', new Date(2024, 1, 29)],
])('parses a date with the pattern "%s": %s', (pattern, text, date) => {
  expect(parseByFormat(pattern, text)).toEqual(date)
})

test.each([
  [-60, '1秒前'],
  [0, '1秒前'],
  [59, '59秒前'],
  [59 * 60 + 59, '59分钟前'],
  [3600, '1小时前'],
  [2 * 86_400, '03-03'],
  [365 * 86_400, '2023-03-06'],
])('shows a time %d seconds ago as %s', (seconds, text) => {
  expect(getInterval(format(new Date(now.getTime() - seconds * 1000), SERVER_TIME))).toBe(text)
})

test('a countdown reports the remaining time every second, and its end once', () => {
  const onStep = jest.fn()
  countdown(new Date(Date.now() + 90_061_500), onStep)
  expect(onStep).toHaveBeenLastCalledWith({ day: 1, hour: 1, minute: 1, second: 1 })
  jest.advanceTimersByTime(90_061_000)
  expect(onStep).toHaveBeenLastCalledWith({ day: 0, hour: 0, minute: 0, second: 0 })
  onStep.mockClear()
  jest.advanceTimersByTime(5000)
  expect(onStep.mock.calls).toEqual([[]])
})
