/**
 * Returns a function that runs the task immediately. All further calls within `wait` milliseconds run it only once, at
 * the end of that time.
 */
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
