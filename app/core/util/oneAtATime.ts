import { useState } from 'react'
import { useStable } from './useStable'

/**
 * For what pays, posts, publishes or deletes: ignores further calls until the task's promise settles.
 * Make one for each screen, for example in `initialize` of its model; its `isRunning` tells the view to show it,
 * and `onChange` is called when that changes.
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

/** The same for a component: `const [pay, isPaying] = useOneAtATime(…)`. A task without a promise is done at once. */
export function useOneAtATime<Args extends unknown[], Result>(task: (...args: Args) => Result) {
  const [isRunning, setRunning] = useState(false)
  const [wait] = useState(() => oneAtATime((running: Promise<unknown>) => running, setRunning))
  const run = useStable((...args: Args) => {
    if (wait.isRunning) return
    const result = task(...args)
    return (result instanceof Promise ? wait(result) : result) as Result
  })
  return [run, isRunning] as const
}
