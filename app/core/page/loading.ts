import { Keyboard } from 'react-native'
import { page } from './page'

/** Hides the spinner after this time, in ms, if `closeLoading` is never called. */
const SPINNER_TIMEOUT_MS = 10_000

let hideTimer: ReturnType<typeof setTimeout> | undefined
/** Number of pending tasks that were passed to `withLoading`. */
let pendingTaskCount = 0

function hideSpinnerIfIdle() {
  if (!pendingTaskCount && !hideTimer) page.hideLoading()
}

/** Shows the loading spinner until `closeLoading` is called, or for at most `duration` milliseconds. */
export function openLoading(duration = SPINNER_TIMEOUT_MS) {
  Keyboard.dismiss()
  clearTimeout(hideTimer)
  hideTimer = setTimeout(closeLoading, duration)
  page.showLoading()
}

/** Hides the spinner, no matter how often `openLoading` was called, unless a task of `withLoading` is pending. */
export function closeLoading() {
  clearTimeout(hideTimer)
  hideTimer = undefined
  hideSpinnerIfIdle()
}

/** Shows the loading spinner, which blocks touches, until the task settles. */
export function withLoading<Result>(task: Promise<Result>) {
  Keyboard.dismiss()
  pendingTaskCount++
  page.showLoading()
  return task.finally(() => {
    pendingTaskCount--
    hideSpinnerIfIdle()
  })
}

/** Hides the loading spinner while the user answers a question in a dialog, which the spinner would cover. */
export async function withoutLoading<Answer>(question: Promise<Answer>) {
  page.hideLoading()
  const answer = await question
  if (pendingTaskCount) page.showLoading()
  return answer
}
