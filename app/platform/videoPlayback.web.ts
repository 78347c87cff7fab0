import type { VideoPlayer, VideoView } from 'expo-video'

const getVideoElement = (view: VideoView | null) => view?.nativeRef.current as HTMLVideoElement | null | undefined

/** The parts of video playback that differ between phones and browsers. */
export const videoPlayback = {
  /** Starts the video. Resolves to false if the browser blocks autoplay, i.e. lets the video start only after a tap. */
  async play(_player: VideoPlayer, view: VideoView | null) {
    // Don't use `player.play()`, which ignores the promise that the browser returns: if autoplay is blocked, it would
    // cause an unhandled rejection.
    try {
      await getVideoElement(view)?.play()
      return true
    } catch (error) {
      return (error as DOMException).name !== 'NotAllowedError'
    }
  },
  /** Call this when a view stops showing the player. */
  detachView(player: VideoPlayer, view: VideoView | null) {
    // Stop the timer for the player's `timeUpdate` events, which would otherwise run forever.
    player.timeUpdateEventInterval = 0
    // Remove the player's `onpause` handler: the browser pauses an element that is removed, and the handler would then
    // pause the element that replaces it, too.
    const element = getVideoElement(view)
    if (element) element.onpause = null
  },
  /** Never calls the listener: in a browser, videos keep playing when the user switches to another tab. */
  onShouldPause: (_listener: () => void) => () => {},
}
