import { useRef, useState } from 'react'

/** One function for the component's life that runs the latest one given: rows that get it don't draw again. */
export function useStable<Args extends unknown[], Result>(task: (...args: Args) => Result) {
  const latest = useRef(task)
  latest.current = task
  return useState(
    () =>
      (...args: Args) =>
        latest.current(...args),
  )[0]
}
