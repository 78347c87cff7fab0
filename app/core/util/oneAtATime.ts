import { useState } from 'react'
import { useStableCallback } from './useStableCallback'

/**
 * Returns a function that runs the task, but ignores further calls until its promise has settled. Use it for paying,
 * posting and deleting, so that a double tap doesn't do it twice.
 *
 * Call this once for each screen, for example in `initialize` of its model. `isRunning` of the returned function is
 * true while the task runs. `onChange` is called when the task starts and ends.
 */
export function oneAtATime<Args extends unknown[], Result>(
  task: (...args: Args) => Promise<Result>,
  onChange?: (isRunning: boolean) => void,
) {
  const setRunning = (isRunning: boolean) => {
    run.isRunning = isRunning
    onChange?.(isRunning)
  }
  const run = async (...args: Args) => {
    if (run.isRunning) return
    setRunning(true)
    try {
      return await task(...args)
    } finally {
      setRunning(false)
    }
  }
  run.isRunning = false
  return run
}

/**
 * Hook version of `oneAtATime`: `const [pay, isPaying] = useOneAtATime(…)`. If the task doesn't return a promise, no
 * calls are ignored.
 */
export function useOneAtATime<Args extends unknown[], Result>(task: (...args: Args) => Result) {
  const [isRunning, setRunning] = useState(false)
  const [wait] = useState(() => oneAtATime((running: Promise<unknown>) => running, setRunning))
  const run = useStableCallback((...args: Args) => {
    if (wait.isRunning) return
    const result = task(...args)
    return (result instanceof Promise ? wait(result) : result) as Result
  })
  return [run, isRunning] as const
}
