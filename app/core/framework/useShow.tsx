import { NavigationRouteContext } from '@react-navigation/native'
import { createContext, type ReactNode, useContext, useEffect, useRef, useState } from 'react'
import { navigationStateListenerCenter } from '@/core/navigation/navigationState'
import type { NavigationState } from '@/core/navigation/rootNavigator'
import { InteractionHelper } from './interactionHelper'

/** The content comes and goes only when the navigation has come to rest. */
const SETTLE_TIME = 100

/** A screen keeps its content while it is on top or next to the top. */
export function isNearTop(key: string | undefined, previous: NavigationState | undefined, next: NavigationState) {
  const before = previous?.routes ?? []
  return (
    before.length <= 1 ||
    before.at(-1)?.key === key ||
    next.routes.length <= 2 ||
    next.routes.at(-1)?.key === key ||
    next.routes.at(-2)?.key === key
  )
}

/** Whether the screen shall draw its content now: far below the top it only costs memory. */
export function useShow() {
  const key = useContext(NavigationRouteContext)?.key
  const [isShown, setShown] = useState(true)
  // Who is back before the content has gone must find it.
  const isNear = useRef(true)
  useEffect(() => {
    const show = () => setShown(isNear.current)
    const listener = (previous: NavigationState | undefined, next: NavigationState) => {
      const wasNear = isNear.current
      isNear.current = isNearTop(key, previous, next)
      if (isNear.current !== wasNear) InteractionHelper.addTask(() => setTimeout(show, SETTLE_TIME))
    }
    navigationStateListenerCenter.add(listener)
    return () => navigationStateListenerCenter.remove(listener)
  }, [key])
  return isShown
}

/** How far something has scrolled, and its last row in view. */
export interface Place {
  offset: number
  lastRow: number
}

/** What dropped content finds again when it comes back. */
interface Legacy {
  isShown: boolean
  named: Map<string, object>
  places: Place[]
}

const Kept = createContext<Legacy | undefined>(undefined)

export function LazyNavContainer({ children }: { children: ReactNode }) {
  const [kept] = useState<Legacy>(() => ({ isShown: true, named: new Map(), places: [] }))
  kept.isShown = useShow()
  return kept.isShown ? <Kept value={kept}>{children}</Kept> : null
}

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
