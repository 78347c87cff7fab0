import { NavigationRouteContext } from '@react-navigation/native'
import { useContext } from 'react'
import { useStable } from '@/core/util/useStable'
import type { OverlayElement } from './Dialog'
import { prompts } from './prompts'

/** Shows something unasked when the screen around is in front and nothing else lies above it. */
export function usePrompt() {
  const screen = useContext(NavigationRouteContext)?.key
  return useStable((draw: () => OverlayElement | undefined) => prompts.add(screen, draw))
}
