import { Keyboard } from 'react-native'
import { page } from './page'

const LONGEST_TIME = 10_000

let timer: ReturnType<typeof setTimeout> | undefined

/** Shows the spinner until `closeLoading`, or until the duration in ms has passed. */
export function openLoading(duration = LONGEST_TIME) {
  Keyboard.dismiss()
  if (timer) clearTimeout(timer)
  else page.showLoading()
  timer = setTimeout(closeLoading, duration)
}

/** Shows the spinner until the task settles. */
export function withLoading<Result>(task: Promise<Result>, longestTime?: number) {
  openLoading(longestTime)
  return task.finally(closeLoading)
}

/** Ends the spinner, however often it was opened. */
export function closeLoading() {
  clearTimeout(timer)
  timer = undefined
  page.hideLoading()
}
