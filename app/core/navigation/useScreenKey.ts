import { NavigationRouteContext } from '@react-navigation/native'
import { createContext, useContext } from 'react'

/** What lies above a screen is drawn outside of it, and is told here which one it belongs to. */
export const ScreenBelow = createContext<string | undefined>(undefined)

/** The key of the screen around, or of the one that the overlay around belongs to. */
export function useScreenKey() {
  const below = useContext(ScreenBelow)
  return useContext(NavigationRouteContext)?.key ?? below
}
