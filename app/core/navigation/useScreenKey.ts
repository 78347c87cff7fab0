import { NavigationRouteContext } from '@react-navigation/native'
import { createContext, useContext } from 'react'

/**
 * Key of the screen that an overlay, such as a dialog, belongs to. Components in an overlay can't get the key from the
 * navigator, because overlays are rendered outside the navigator.
 */
export const OverlayScreenKeyContext = createContext<string | undefined>(undefined)

/** Returns the key of the screen that contains the component, or to which the component's overlay belongs. */
export function useScreenKey() {
  const overlayScreenKey = useContext(OverlayScreenKeyContext)
  return useContext(NavigationRouteContext)?.key ?? overlayScreenKey
}
