import { useRef, useState } from 'react'

/**
 * Returns a function that stays the same on every render and always calls the latest task. Rows that get it as a prop
 * don't re-render because of it.
 */
export function useStableCallback<Args extends unknown[], Result>(task: (...args: Args) => Result) {
  const latest = useRef(task)
  latest.current = task
  return useState(
    () =>
      (...args: Args) =>
        latest.current(...args),
  )[0]
}
