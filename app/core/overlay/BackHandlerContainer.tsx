import { type ReactNode, useEffect, useRef } from 'react'
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused'
import { backButton } from '@/platform/backButton'

interface BackHandlerContainerProps {
  onBack: () => void
  /** Whether the children are hidden. If so, `onBack` isn't called. */
  isHidden?: boolean
  children: ReactNode
}

/**
 * Calls `onBack` when the phone's back button is pressed while the children are visible. If there are several such
 * containers, only the one that became visible last is called.
 */
export function BackHandlerContainer({ onBack, isHidden, children }: BackHandlerContainerProps) {
  const latest = useRef(onBack)
  latest.current = onBack
  const isInFront = useIsScreenFocused()
  useEffect(() => {
    if (isHidden || !isInFront) return
    return backButton.add(() => {
      latest.current()
      return true
    })
  }, [isHidden, isInFront])
  return children
}
