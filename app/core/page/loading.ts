import { Keyboard } from 'react-native'
import { page } from './page'

/** Of a spinner that nobody closes. */
const LONGEST_TIME = 10_000

let timer: ReturnType<typeof setTimeout> | undefined
/** How many tasks the user waits for. */
let tasks = 0

function hideUnlessNeeded() {
  if (!tasks && !timer) page.hideLoading()
}

/** Shows the spinner until `closeLoading`, or until the duration in ms has passed. */
export function openLoading(duration = LONGEST_TIME) {
  Keyboard.dismiss()
  clearTimeout(timer)
  timer = setTimeout(closeLoading, duration)
  page.showLoading()
}

/** Ends the spinner, however often it was opened. It stays for those who wait for a task. */
export function closeLoading() {
  clearTimeout(timer)
  timer = undefined
  hideUnlessNeeded()
}

/** Shows the spinner until the task settles, however many requests it takes. */
export function withLoading<Result>(task: Promise<Result>) {
  Keyboard.dismiss()
  tasks++
  page.showLoading()
  return task.finally(() => {
    tasks--
    hideUnlessNeeded()
  })
}
