import { useScreenKey } from '@/core/navigation/useScreenKey'
import { useStable } from '@/core/util/useStable'
import type { OverlayElement } from './Dialog'
import { prompts } from './prompts'

/** Shows something unasked when the screen around is in front and nothing else lies above it. */
export function usePrompt() {
  const screen = useScreenKey()
  return useStable((draw: () => OverlayElement | undefined) => prompts.add(screen, draw))
}
