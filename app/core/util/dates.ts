import { serviceTime } from './serviceTime'

const MINUTE = 60
const HOUR = 60 * MINUTE
const DAY = 24 * HOUR
const YEAR = 365 * DAY

/** How the service writes times. */
export const SERVER_TIME = 'yyyy-MM-dd hh:mm:ss'

/** Writes a date by a pattern such as "yyyy-MM-dd hh:mm:ss", with a 24-hour clock. "M" is not padded, "MM" is. */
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

/** Reads the numbers of a text in the order in which the pattern names their fields. */
export function parseByFormat(pattern: string, text: string) {
  const fields = [...new Set(pattern.match(/[yMdhms]/g))]
  const numbers = text.match(/\d+/g) ?? []
  const [year, month, day, hour, minute, second] = [...'yMdhms'].map((field) =>
    Number(numbers[fields.indexOf(field)] ?? 0),
  )
  return new Date(year, month - 1, day, hour, minute, second)
}

/** The moment that a time of the service names. */
export const readTime = (text: string) => parseByFormat(SERVER_TIME, text)

export interface TimeLeft {
  day: number
  hour: number
  minute: number
  second: number
}

/**
 * Reports the time left until the target, at once and then every second; nothing when it is reached.
 * The caller ends the timer that it gets when its screen closes.
 */
export function countdown(target: Date, onStep: (left?: TimeLeft) => void) {
  const step = () => {
    const seconds = (target.getTime() - serviceTime()) / 1000
    if (seconds <= 0) {
      clearInterval(timer)
      onStep()
      return
    }
    onStep({
      day: Math.floor(seconds / DAY),
      hour: Math.floor((seconds % DAY) / HOUR),
      minute: Math.floor((seconds % HOUR) / MINUTE),
      second: Math.floor(seconds % MINUTE),
    })
  }
  const timer = setInterval(step, 1000)
  step()
  return timer
}

/** How long ago a time of the service was, as posts and messages show it. Nothing without a time. */
export function getInterval(time?: string) {
  if (!time) return ''
  const date = readTime(time)
  const seconds = Math.trunc((serviceTime() - date.getTime()) / 1000)
  if (seconds <= 0) return '1秒前'
  if (seconds < MINUTE) return `${seconds}秒前`
  if (seconds < HOUR) return `${Math.floor(seconds / MINUTE)}分钟前`
  if (seconds < DAY) return `${Math.floor(seconds / HOUR)}小时前`
  return format(date, seconds < YEAR ? 'MM-dd' : 'yyyy-MM-dd')
}
