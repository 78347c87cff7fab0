import type { VideoPlayer, VideoView } from 'expo-video'
import { AppState, DeviceEventEmitter } from 'react-native'

/** The parts of video playback that differ between phones and browsers. */
export const videoPlayback = {
  /** Starts the video. Resolves to false if the app is in the background, where videos don't play. */
  async play(player: VideoPlayer, _view: VideoView | null) {
    // In the background, the video would be heard in another app or during a call.
    if (AppState.currentState === 'background') return false
    player.play()
    return true
  },
  /** Call this when a view stops showing the player. Does nothing on phones. */
  detachView(_player: VideoPlayer, _view: VideoView | null) {},
  /**
   * Calls the listener when the video has to pause because the user has left the app or disconnected the headphones.
   * Returns the unsubscribe function.
   */
  onShouldPause(listener: () => void) {
    const events = [
      AppState.addEventListener('change', (state) => state === 'background' && listener()),
      // Sent by plugins/Headphones.kt.
      DeviceEventEmitter.addListener('headphonesGone', listener),
    ]
    return () => {
      for (const event of events) event.remove()
    }
  },
}
