import { createContext, useContext, useEffect } from 'react'
import { useStable } from '@/core/util/useStable'

/** What the phone's back button does to the overlay that a component stands in, if it doesn't close it. */
export const OverlayBack = createContext<{ onBack?: () => void }>({})

/** Takes the phone's back button in place of the overlay around the component, such as to ask first. */
export function useOverlayBack(onBack: () => void) {
  const overlay = useContext(OverlayBack)
  const back = useStable(onBack)
  useEffect(() => {
    overlay.onBack = back
    return () => {
      overlay.onBack = undefined
    }
  }, [overlay, back])
}
