import type { VideoPlayer, VideoView } from 'expo-video'

/** What a browser does in its own way. */
export const videoPlayer = {
  /** Gives false when the video may not start without a tap, as browsers decide. */
  async play(player: VideoPlayer, _view: VideoView | null) {
    player.play()
    return true
  },
  /** To be called before another view shows the same player. */
  leaveView(_view: VideoView | null) {},
}
