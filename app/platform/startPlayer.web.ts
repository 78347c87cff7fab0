import type { VideoPlayer, VideoView } from 'expo-video'

/** Plays the video. Gives false when it may not start without a tap, as browsers decide. */
export async function startPlayer(_player: VideoPlayer, view: VideoView | null) {
  // The player's own `play` drops the browser's answer, and a refusal would end as an uncaught error.
  const element = view?.nativeRef.current as HTMLVideoElement | null
  try {
    await element?.play()
    return true
  } catch (error) {
    return (error as DOMException).name !== 'NotAllowedError'
  }
}
