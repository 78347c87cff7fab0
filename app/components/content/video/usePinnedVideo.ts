import { useState } from 'react'
import { useIsPast } from '@/components/ui/useIsPast'
import type { VideoState } from './useVideo'
import { useVideoPlace } from './useVideoPlace'

const NEAR_TOP = 10

/**
 * A video above what there is to read about it: once it plays it stays in view, however far one scrolls, until it
 * rests at the top. `rest` lets it go from anywhere.
 */
export function usePinnedVideo() {
  const [isPinned, setPinned] = useState(false)
  const [areControlsShown, setControlsShown] = useState(true)
  const placement = useVideoPlace(!isPinned)
  const isAtTop = !useIsPast(placement.scrollY, NEAR_TOP)
  return {
    ...placement,
    isPinned,
    rest: () => setPinned(false),
    /** The header leaves the video alone while that plays. */
    isControlHidden: isPinned && !areControlsShown,
    followState(state: VideoState) {
      if (state === 'play') setPinned(true)
      else if ((state === 'pause' || state === 'stop') && isAtTop) setPinned(false)
    },
    followControls: ({ state }: { state: 'show' | 'hide' }) => setControlsShown(state === 'show'),
  }
}
