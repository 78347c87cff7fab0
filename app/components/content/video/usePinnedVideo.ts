import { useState } from 'react'
import { useIsScrolledPast } from '@/components/ui/useIsScrolledPast'
import { useStickyVideo } from './useStickyVideo'
import type { VideoState } from './useVideo'

const SCROLL_TOP_TOLERANCE = 10

/**
 * State for a page with a video above a text. Once the video plays, it's pinned: it stays in view while the user
 * scrolls through the text. It's unpinned when it's paused or ends while the page is scrolled to the top.
 */
export function usePinnedVideo() {
  const [isPinned, setPinned] = useState(false)
  const [areControlsShown, setControlsShown] = useState(true)
  const placement = useStickyVideo(!isPinned)
  const isAtTop = !useIsScrolledPast(placement.scrollY, SCROLL_TOP_TOLERANCE)
  return {
    ...placement,
    isPinned,
    /** Unpins the video, even if the page isn't scrolled to the top. */
    unpin: () => setPinned(false),
    /**
     * Whether to hide the buttons in the page's header. While the video is pinned, they hide together with the video's
     * controls.
     */
    isControlHidden: isPinned && !areControlsShown,
    handleStateChange(state: VideoState) {
      if (state === 'play') setPinned(true)
      else if ((state === 'pause' || state === 'stop') && isAtTop) setPinned(false)
    },
    handleControlsChange: ({ state }: { state: 'show' | 'hide' }) => setControlsShown(state === 'show'),
  }
}
