import type { VideoPlayer, VideoView } from 'expo-video'

const elementOf = (view: VideoView | null) => view?.nativeRef.current as HTMLVideoElement | null | undefined

/** What a browser does in its own way. */
export const videoPlayer = {
  /** Gives false when the video may not start without a tap, as browsers decide. */
  async play(_player: VideoPlayer, view: VideoView | null) {
    // The player's own `play` drops the browser's answer, and a refusal would end as an uncaught error.
    try {
      await elementOf(view)?.play()
      return true
    } catch (error) {
      return (error as DOMException).name !== 'NotAllowedError'
    }
  },
  /** To be called when a view no longer shows the player. */
  leaveView(player: VideoPlayer, view: VideoView | null) {
    // Its clock would run on for ever.
    player.timeUpdateEventInterval = 0
    // A removed element pauses, and the player would then pause the one that takes its place, too.
    const element = elementOf(view)
    if (element) element.onpause = null
  },
  /** A browser goes on with what plays in another tab. */
  onSilence: (_listener: () => void) => () => {},
}
