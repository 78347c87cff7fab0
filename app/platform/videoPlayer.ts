import type { VideoPlayer, VideoView } from 'expo-video'

/** What a browser does in its own way. */
export const videoPlayer = {
  /** Gives false when the video may not start without a tap, as browsers decide. */
  async play(player: VideoPlayer, _view: VideoView | null) {
    player.play()
    return true
  },
  /** To be called when a view no longer shows the player. */
  leaveView(_player: VideoPlayer, _view: VideoView | null) {},
}
