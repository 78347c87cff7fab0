import { type ReactNode, useEffect, useRef } from 'react'
import { useIsInFront } from '@/core/navigation/useIsInFront'
import { backButton } from '@/platform/backButton'

interface BackHandlerContainerProps {
  onBack: () => void
  /** It is not on screen for now. */
  isHidden?: boolean
  children: ReactNode
}

/** Takes every press of the back button while it is on screen: the newest container first. */
export function BackHandlerContainer({ onBack, isHidden, children }: BackHandlerContainerProps) {
  const latest = useRef(onBack)
  latest.current = onBack
  const isInFront = useIsInFront()
  useEffect(() => {
    if (isHidden || !isInFront) return
    return backButton.add(() => {
      latest.current()
      return true
    })
  }, [isHidden, isInFront])
  return children
}
