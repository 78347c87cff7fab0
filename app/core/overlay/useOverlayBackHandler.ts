import { createContext, useContext, useEffect } from 'react'
import { useStableCallback } from '@/core/util/useStableCallback'

/** The back button handler of the overlay around a component. By default, the back button closes the overlay. */
export const OverlayBackContext = createContext<{ onBack?: () => void }>({})

/**
 * Calls `onBack` when the phone's back button is pressed, instead of closing the overlay that contains the component.
 * For overlays that ask for confirmation first, for example.
 */
export function useOverlayBackHandler(onBack: () => void) {
  const overlay = useContext(OverlayBackContext)
  const back = useStableCallback(onBack)
  useEffect(() => {
    overlay.onBack = back
    return () => {
      overlay.onBack = undefined
    }
  }, [overlay, back])
}
