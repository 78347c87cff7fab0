import { useEffect, useState } from 'react'
import { useVideo } from '@/components/content/video/useVideo'
import { useIsInFront } from '@/core/functionPage/useIsInFront'
import { useStable } from '@/core/util/useStable'
import { forgetMedia, stopPreMedia } from './stopPreMedia'

/** A video or a voice message that pauses when another one begins or another screen opens. */
export function useMedia(uri: string, onTimeChange?: (event: { currentTime: number; duration: number }) => void) {
  const video = useVideo({ uri }, false, onTimeChange)
  const attach = useStable(video.attach)
  useEffect(() => attach(video.address), [video.address, attach])

  const stop = useStable(() => video.pause())
  const [self] = useState(() => ({ stop }))
  useEffect(() => () => forgetMedia(self), [self])

  const isPlaying = video.state === 'play'
  const hasEnded = video.state === 'stop'
  const isInFront = useIsInFront()
  useEffect(() => {
    if (!isInFront && !hasEnded) stop()
  }, [isInFront, hasEnded, stop])

  return {
    ...{ player: video.player, view: video.view, isPlaying, hasEnded },
    toggle() {
      stopPreMedia(self)
      if (isPlaying) video.pause()
      else video.play()
    },
  }
}
