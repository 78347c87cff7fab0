/** Runs the task at once. Calls that follow within `wait` milliseconds join into one at the end of that time. */
export function throttle(task: () => void, wait: number) {
  let isWaiting = false
  let isCalledAgain = false
  return function run() {
    if (isWaiting) {
      isCalledAgain = true
      return
    }
    isWaiting = true
    isCalledAgain = false
    setTimeout(() => {
      isWaiting = false
      if (isCalledAgain) run()
    }, wait)
    task()
  }
}
