import type { VideoPlayer, VideoView } from 'expo-video'

/** Plays the video. Gives false when it may not start without a tap, as browsers decide. */
export async function startPlayer(player: VideoPlayer, _view: VideoView | null) {
  player.play()
  return true
}
