import { useEffect, useState } from 'react'
import { useVideo } from '@/components/content/video/useVideo'
import { useStable } from '@/core/util/useStable'
import { forgetMedia, stopPreMedia } from './stopPreMedia'

/** A video or a voice message that pauses when another one begins. */
export function useMedia(uri: string, onTimeChange?: (event: { currentTime: number; duration: number }) => void) {
  const video = useVideo({ uri }, false, onTimeChange)
  const attach = useStable(video.attach)
  useEffect(() => attach(video.address), [video.address, attach])

  const stop = useStable(() => video.pause())
  const [self] = useState(() => ({ stop }))
  useEffect(() => () => forgetMedia(self), [self])

  const isPlaying = video.state === 'play'
  return {
    ...{ player: video.player, view: video.view, isPlaying },
    hasEnded: video.state === 'stop',
    toggle() {
      stopPreMedia(self)
      if (isPlaying) video.pause()
      else video.play()
    },
  }
}
