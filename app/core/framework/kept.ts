import { createContext, useContext, useEffect, useState } from 'react'

/** How far something has scrolled, and its last row in view. */
export interface Place {
  offset: number
  lastRow: number
}

/** What dropped content finds again when it comes back. */
interface KeptThings {
  isShown: boolean
  named: Map<string, object>
  places: Place[]
}

export const Kept = createContext<KeptThings | undefined>(undefined)

export const createKept = (): KeptThings => ({ isShown: true, named: new Map(), places: [] })

/** An object to change at will, as `useRef` gives one. It is still there when the content comes back. */
export function useKept<T extends object>(name: string, begin: () => T) {
  const kept = useContext(Kept)
  const [value] = useState(() => (kept?.named.get(name) as T | undefined) ?? begin())
  kept?.named.set(name, value)
  return value
}

/** A state that is still there when the content comes back. */
export function useKeptState<T>(name: string, initial: T) {
  const kept = useKept(name, () => ({ value: initial }))
  const state = useState(kept.value)
  kept.value = state[0]
  return state
}

/**
 * The place of whatever scrolls up and down. It needs no name: several come back in the order in which they went. One
 * that goes by itself, as the list of another tab does, begins anew.
 */
export function useKeptPlace() {
  const kept = useContext(Kept)
  const [place] = useState<Place>(() => kept?.places.shift() ?? { offset: 0, lastRow: 0 })
  useEffect(
    () => () => {
      if (kept?.isShown === false) kept.places.push(place)
    },
    [kept, place],
  )
  return place
}
