import { NavigationRouteContext } from '@react-navigation/native'
import { useContext, useEffect, useRef, useState } from 'react'
import { navigationStateListenerCenter } from '@/core/navigation/navigationState'
import type { NavigationState } from '@/core/navigation/rootNavigator'
import { InteractionHelper } from './interactionHelper'

/** The content comes and goes only when the navigation has come to rest. */
const SETTLE_TIME = 100

/** A screen keeps its content while it is on top or next to the top. */
function isNearTop(key: string | undefined, previous: NavigationState | undefined, next: NavigationState) {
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
