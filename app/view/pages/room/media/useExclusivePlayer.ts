import { useEffect, useState } from 'react'
import { stopPreMedia, unregisterPlayer } from '@/components/content/video/stopPreMedia'
import { type TimeListener, useVideo, type VideoSource } from '@/components/content/video/useVideo'
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused'
import { useStableCallback } from '@/core/util/useStableCallback'

/**
 * Loads and plays a video or a voice message. When another one starts or another screen opens, playback pauses and
 * `onStop` is called. Phones only support a few players at a time, so list rows should use this hook only after the
 * user has tapped play.
 */
export function useExclusivePlayer(source: VideoSource, onTimeChange?: TimeListener, onStop?: () => void) {
  const video = useVideo(source, true, onTimeChange)
  const attach = useStableCallback(video.attach)
  useEffect(() => attach(video.address), [video.address, attach])

  const stop = useStableCallback(() => {
    video.pause()
    onStop?.()
  })
  const [self] = useState(() => ({ stop }))
  useEffect(() => {
    stopPreMedia(self)
    return () => unregisterPlayer(self)
  }, [self])

  const isLoading = video.state === 'prepare'
  const isPlaying = video.state === 'play' || isLoading
  const hasEnded = video.state === 'stop'
  const isScreenFocused = useIsScreenFocused()
  useEffect(() => {
    if (!isScreenFocused) stop()
  }, [isScreenFocused, stop])

  return {
    player: video.player,
    view: video.view,
    isPlaying,
    isLoading,
    hasEnded,
    isFrameVisible: video.isPosterHidden,
    handleFirstFrame: video.handleFirstFrame,
    toggle() {
      stopPreMedia(self)
      if (isPlaying) video.pause()
      else video.play()
    },
  }
}
