import { type ReactNode, useState } from 'react'
import { createKept, Kept } from './kept'
import { useShow } from './useShow'

/** Drops its content while the screen lies far below the top. What is kept by name, and every place, outlasts that. */
export function LazyNavContainer({ children }: { children: ReactNode }) {
  const [kept] = useState(createKept)
  kept.isShown = useShow()
  return kept.isShown ? <Kept value={kept}>{children}</Kept> : null
}
