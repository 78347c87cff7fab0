import { NavigationRouteContext } from '@react-navigation/native'
import { createContext, useContext } from 'react'

/**
 * Key of the screen that an overlay belongs to. Overlays are rendered outside of the navigator, which provides the key
 * to the components of its screens.
 */
export const OverlayScreenKeyContext = createContext<string | undefined>(undefined)

/** Returns the key of the screen that contains the component, or to which the component's overlay belongs. */
export function useScreenKey() {
  const below = useContext(OverlayScreenKeyContext)
  return useContext(NavigationRouteContext)?.key ?? below
}
