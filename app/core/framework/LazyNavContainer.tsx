import { type ReactNode, useState } from 'react'
import { createPreservedState, PreservedStateContext } from './preservedState'
import { useShow } from './useShow'

/**
 * Unmounts its children while two or more screens cover their screen, to save memory. When the children mount again,
 * their scroll positions and the state from `usePreservedState` are restored.
 */
export function LazyNavContainer({ children }: { children: ReactNode }) {
  const [kept] = useState(createPreservedState)
  kept.isShown = useShow()
  return kept.isShown ? <PreservedStateContext value={kept}>{children}</PreservedStateContext> : null
}
