import { useScreenKey } from '@/core/navigation/useScreenKey'
import { useStableCallback } from '@/core/util/useStableCallback'
import type { OverlayElement } from './Dialog'
import { promptQueue } from './promptQueue'

/**
 * Returns a function that adds an overlay to the queue of `promptQueue`. The overlay opens without a tap, once the
 * component's screen is focused and nothing covers it.
 */
export function useQueuePrompt() {
  const screen = useScreenKey()
  return useStableCallback((draw: () => OverlayElement | undefined) => promptQueue.add(screen, draw))
}
