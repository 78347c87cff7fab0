import { NavigationRouteContext } from '@react-navigation/native'
import { useContext, useEffect, useRef, useState } from 'react'
import { navigationStateListenerCenter } from '@/core/navigation/navigationState'
import type { NavigationState } from '@/core/navigation/rootNavigator'
import { InteractionHelper } from './interactionHelper'

/**
 * Delay before a screen's content mounts or unmounts, in ms. Without it, the screen transition would be less smooth.
 */
const MOUNT_DELAY_MS = 100

/**
 * Returns true if a screen should keep its content after a navigation: if it's one of the top two screens, if it was
 * the top screen until now, or if only a few screens are open.
 */
function isNearStackTop(key: string | undefined, previous: NavigationState | undefined, next: NavigationState) {
  const before = previous?.routes ?? []
  return (
    before.length <= 1 ||
    before.at(-1)?.key === key ||
    next.routes.length <= 2 ||
    next.routes.at(-1)?.key === key ||
    next.routes.at(-2)?.key === key
  )
}

/**
 * Returns whether the component's screen should render its content. False while two or more screens cover it, to save
 * memory. With `showsAtOnce`, it changes to true without a delay, even while a screen slides in.
 */
export function useShow(showsAtOnce = false) {
  const key = useContext(NavigationRouteContext)?.key
  const [isShown, setShown] = useState(true)
  // A ref, so that the delayed update reads the latest value: by then, the user may have returned to the screen.
  const isNear = useRef(true)
  useEffect(() => {
    const show = () => setShown(isNear.current)
    const listener = (previous: NavigationState | undefined, next: NavigationState) => {
      const wasNear = isNear.current
      isNear.current = isNearStackTop(key, previous, next)
      if (isNear.current === wasNear) return
      if (isNear.current && showsAtOnce) show()
      else InteractionHelper.addTask(() => setTimeout(show, MOUNT_DELAY_MS))
    }
    navigationStateListenerCenter.add(listener)
    return () => navigationStateListenerCenter.remove(listener)
  }, [key, showsAtOnce])
  return isShown
}
