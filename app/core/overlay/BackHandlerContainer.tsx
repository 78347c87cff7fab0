import { type ReactNode, useEffect, useRef } from 'react'
import { backButton } from '@/platform/backButton'

/** Takes every press of the back button while it is on screen: the newest container first. */
export function BackHandlerContainer({ onBack, children }: { onBack: () => void; children: ReactNode }) {
  const latest = useRef(onBack)
  latest.current = onBack
  useEffect(
    () =>
      backButton.add(() => {
        latest.current()
        return true
      }),
    [],
  )
  return children
}
