import { getServerTime } from './serverTime'

const MINUTE_SECONDS = 60
const HOUR_SECONDS = 60 * MINUTE_SECONDS
const DAY_SECONDS = 24 * HOUR_SECONDS
const YEAR_SECONDS = 365 * DAY_SECONDS

/** Format of all times from the server, e.g. "2024-03-05 20:00:00". */
export const SERVER_TIME_FORMAT = 'yyyy-MM-dd hh:mm:ss'

/**
 * Formats a date with a pattern such as "yyyy-MM-dd hh:mm:ss". Hours are from 0 to 23. "MM" adds a leading zero, "M"
 * doesn't.
 */
export function format(date: Date, pattern: string) {
  const fields = {
    M: date.getMonth() + 1,
    d: date.getDate(),
    h: date.getHours(),
    m: date.getMinutes(),
    s: date.getSeconds(),
    q: Math.floor(date.getMonth() / 3) + 1,
  }
  let text = pattern.replace(/y+/, (run) => String(date.getFullYear()).slice(-run.length))
  for (const [letter, value] of Object.entries(fields)) {
    text = text.replace(new RegExp(`${letter}+`), (run) => String(value).padStart(run.length > 1 ? 2 : 1, '0'))
  }
  return text.replace('S', String(date.getMilliseconds()))
}

/**
 * Parses a date. The numbers in the text must have the same order as the fields in the pattern; all other characters
 * are ignored.
 */
export function parseByFormat(pattern: string, text: string) {
  const fields = [...new Set(pattern.match(/[yMdhms]/g))]
  const numbers = text.match(/\d+/g) ?? []
  const [year, month, day, hour, minute, second] = [...'yMdhms'].map((field) =>
    Number(numbers[fields.indexOf(field)] ?? 0),
  )
  return new Date(year, month - 1, day, hour, minute, second)
}

/**
 * Parses a time from the server as if it were in the phone's time zone. Compare the result with `getServerTime()`,
 * which is shifted in the same way, not with `Date.now()`.
 */
export const parseServerTime = (text: string) => parseByFormat(SERVER_TIME_FORMAT, text)

export interface TimeLeft {
  day: number
  hour: number
  minute: number
  second: number
}

/**
 * Calls `onStep` immediately and then every second with the time left until the target, and without an argument when
 * the target is reached. Returns the timer, which the caller must clear when its screen closes.
 */
export function countdown(target: Date, onStep: (left?: TimeLeft) => void) {
  const step = () => {
    const seconds = (target.getTime() - getServerTime()) / 1000
    if (seconds <= 0) {
      clearInterval(timer)
      onStep()
      return
    }
    onStep({
      day: Math.floor(seconds / DAY_SECONDS),
      hour: Math.floor((seconds % DAY_SECONDS) / HOUR_SECONDS),
      minute: Math.floor((seconds % HOUR_SECONDS) / MINUTE_SECONDS),
      second: Math.floor(seconds % MINUTE_SECONDS),
    })
  }
  const timer = setInterval(step, 1000)
  step()
  return timer
}

/**
 * Formats how long ago something happened, e.g. "5分钟前" (5 minutes ago). Returns the date if it's more than a day ago.
 * `time` is in the server's format.
 */
export function getInterval(time?: string) {
  if (!time) return ''
  const date = parseServerTime(time)
  const seconds = Math.trunc((getServerTime() - date.getTime()) / 1000)
  if (seconds <= 0) return '1秒前'
  if (seconds < MINUTE_SECONDS) return `${seconds}秒前`
  if (seconds < HOUR_SECONDS) return `${Math.floor(seconds / MINUTE_SECONDS)}分钟前`
  if (seconds < DAY_SECONDS) return `${Math.floor(seconds / HOUR_SECONDS)}小时前`
  return format(date, seconds < YEAR_SECONDS ? 'MM-dd' : 'yyyy-MM-dd')
}
