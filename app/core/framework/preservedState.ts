import { createContext, useContext, useEffect, useState } from 'react'

export interface ScrollPosition {
  offset: number
  /** Indexes of the first and the last visible row, so that a list can render these rows when it mounts again. */
  firstRow: number
  lastRow: number
  /** Heights of the rows that were rendered, by row key. */
  rowHeights: Map<string, number>
}

/** State that `LazyNavContainer` keeps while its children are unmounted. */
interface PreservedState {
  isShown: boolean
  values: Map<string, object>
  scrollPositions: ScrollPosition[]
}

export const PreservedStateContext = createContext<PreservedState | undefined>(undefined)

export const createPreservedState = (): PreservedState => ({ isShown: true, values: new Map(), scrollPositions: [] })

/**
 * Returns a mutable object, like `useRef`. `LazyNavContainer` keeps the object while it unmounts the component. The
 * name must be unique within that container.
 */
export function usePreservedRef<T extends object>(name: string, createInitial: () => T) {
  const kept = useContext(PreservedStateContext)
  const [value] = useState(() => (kept?.values.get(name) as T | undefined) ?? createInitial())
  kept?.values.set(name, value)
  return value
}

/** Like `useState`, but `LazyNavContainer` keeps the state while it unmounts the component. */
export function usePreservedState<T>(name: string, initial: T) {
  const kept = usePreservedRef(name, () => ({ value: initial }))
  const state = useState(kept.value)
  kept.value = state[0]
  return state
}

/**
 * Returns the object in which a vertical list or scroll view stores its scroll position. `LazyNavContainer` keeps the
 * object while it unmounts the component. When several lists mount again, they get their positions back in the order in
 * which they unmounted.
 * The position is lost if a list unmounts for another reason, such as a change of tabs.
 */
export function usePreservedScrollPosition() {
  const kept = useContext(PreservedStateContext)
  const [position] = useState<ScrollPosition>(
    () => kept?.scrollPositions.shift() ?? { offset: 0, firstRow: 0, lastRow: 0, rowHeights: new Map() },
  )
  useEffect(
    () => () => {
      if (kept?.isShown === false) kept.scrollPositions.push(position)
    },
    [kept, position],
  )
  return position
}
