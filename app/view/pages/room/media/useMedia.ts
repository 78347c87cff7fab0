import { useEffect, useState } from 'react'
import { type TimeListener, useVideo, type VideoSource } from '@/components/content/video/useVideo'
import { useIsInFront } from '@/core/navigation/useIsInFront'
import { useStable } from '@/core/util/useStable'
import { forgetMedia, stopPreMedia } from './stopPreMedia'

/**
 * A video or a voice message that plays at once, and pauses when another one begins or another screen opens. A phone has
 * players for a few only, so a row of a list takes one when the user wants to hear or see it.
 */
export function useMedia(source: VideoSource, onTimeChange?: TimeListener, onStop?: () => void) {
  const video = useVideo(source, true, onTimeChange)
  const attach = useStable(video.attach)
  useEffect(() => attach(video.address), [video.address, attach])

  const stop = useStable(() => {
    video.pause()
    onStop?.()
  })
  const [self] = useState(() => ({ stop }))
  useEffect(() => {
    stopPreMedia(self)
    return () => forgetMedia(self)
  }, [self])

  const isLoading = video.state === 'prepare'
  const isPlaying = video.state === 'play' || isLoading
  const hasEnded = video.state === 'stop'
  const isInFront = useIsInFront()
  useEffect(() => {
    if (!isInFront) stop()
  }, [isInFront, stop])

  return {
    player: video.player,
    view: video.view,
    isPlaying,
    isLoading,
    hasEnded,
    isSeen: video.isSeen,
    showFrame: video.showFrame,
    toggle() {
      stopPreMedia(self)
      if (isPlaying) video.pause()
      else video.play()
    },
  }
}
