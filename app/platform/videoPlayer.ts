import type { VideoPlayer, VideoView } from 'expo-video'
import { AppState, DeviceEventEmitter } from 'react-native'

/** What a browser does in its own way. */
export const videoPlayer = {
  /** Gives false when the video may not start without a tap. */
  async play(player: VideoPlayer, _view: VideoView | null) {
    // It would be heard in another app, or in a call.
    if (AppState.currentState === 'background') return false
    player.play()
    return true
  },
  /** To be called when a view no longer shows the player. */
  leaveView(_player: VideoPlayer, _view: VideoView | null) {},
  /** Tells when nothing may be heard any more. Gives what ends that. */
  onSilence(listener: () => void) {
    const events = [
      AppState.addEventListener('change', (state) => state === 'background' && listener()),
      // Comes from plugins/Headphones.kt.
      DeviceEventEmitter.addListener('headphonesGone', listener),
    ]
    return () => {
      for (const event of events) event.remove()
    }
  },
}
