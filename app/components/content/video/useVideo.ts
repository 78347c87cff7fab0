import { useEventListener } from 'expo'
import { useVideoPlayer, type VideoView } from 'expo-video'
import { useEffect, useRef, useState } from 'react'
import { useStableCallback } from '@/core/util/useStableCallback'
import { videoPlayback } from '@/platform/videoPlayback'

const POSITION_UPDATE_SECONDS = 0.5

/**
 * Limits the memory for buffered video. By default, phones buffer up to 144 MB for each player, and several players may
 * be open at once. 32 MB are enough for 15 seconds of a video recorded by a phone.
 */
const BUFFER_OPTIONS = {
  maxBufferBytes: 32_000_000,
  /**
   * Seconds of video that must be loaded before it plays. With expo-video's default of 1, a video that has run out of
   * data would resume too early and stop again.
   */
  minBufferForPlayback: 2,
}

/** "prepare": the video is loading or buffering, "stop": it has been played to the end. */
export type VideoState = 'prepare' | 'play' | 'pause' | 'stop' | 'error'

export interface VideoSource {
  uri: string
  /** Distinguishes videos with the same `uri`: if the id changes, the video restarts. */
  id?: string
  /** URL of the picture that is shown until the video starts. */
  placeholder?: string
  /** Start position in milliseconds. */
  initialTime?: number
}

/** Both times are in milliseconds. */
export type TimeListener = (event: { currentTime: number; duration: number }) => void

/**
 * Creates a video player with its state. The video continues at the same position after an error, when another view
 * shows it (e.g. in full screen), and when its page is focused again.
 */
export function useVideo(
  { uri, id = '', initialTime = 0 }: VideoSource,
  autoPlay: boolean,
  onTimeChange?: TimeListener,
) {
  const [state, setState] = useState<VideoState>('prepare')
  const [hasFrame, setHasFrame] = useState(false)
  /** Whether the video has been started. Until then, its poster is shown instead of its first frame. */
  const [hasStarted, setHasStarted] = useState(false)
  /** Number of retries. It's part of `address`, so that each retry makes the player load the video again. */
  const [retryCount, setRetryCount] = useState(0)
  const videoKey = `${uri}#${id}`
  const address = uri && `${videoKey}.${retryCount}`
  const player = useVideoPlayer(address || null, (created) => {
    created.bufferOptions = BUFFER_OPTIONS
  })
  const view = useRef<VideoView>(null)
  /**
   * What the player should do as soon as it's ready: which video to show, at which position (in seconds), and whether
   * to play it. `isAway` is true while the page isn't focused: the video is paused then, but `isPlaying` is kept.
   */
  const desired = useRef({ video: '', position: 0, isPlaying: false, isAway: false }).current

  async function start() {
    desired.isPlaying = true
    if (desired.isAway) return
    if (player.status === 'error') setState('error')
    else setState(player.status === 'readyToPlay' ? 'play' : 'prepare')
    if (await videoPlayback.play(player, view.current)) setHasStarted(true)
    else pause()
  }

  function pause() {
    desired.isPlaying = false
    player.pause()
    // Keep the states "stop" and "error", so that the next `play()` restarts or reloads the video. On phones, a player
    // that has ended or failed doesn't start again otherwise.
    setState((last) => (last === 'play' || last === 'prepare' ? 'pause' : last))
  }

  /**
   * Saves the position (in seconds) and reports it to the page. The position isn't valid while the duration is unknown:
   * before the video is loaded, and while it moves to another view.
   */
  function updatePosition(currentTime: number) {
    if (!(player.duration > 0) || currentTime === desired.position) return
    desired.position = currentTime
    onTimeChange?.({ currentTime: currentTime * 1000, duration: player.duration * 1000 })
  }

  function seek(seconds: number) {
    updatePosition(seconds)
    setHasStarted(true)
    player.currentTime = seconds
    if (state === 'stop') start()
  }

  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') setState('error')
    else if (desired.isPlaying && !desired.isAway) {
      if (status === 'loading') setState('prepare')
      if (status === 'readyToPlay') setState('play')
    }
  })
  useEventListener(player, 'playingChange', ({ isPlaying }) => {
    // If a video stops while it's ready to play (and not buffering), the system has paused it, because of a phone call
    // or because another app plays sound. Don't resume it then.
    if (!isPlaying && state === 'play' && player.status === 'readyToPlay' && !desired.isAway) pause()
  })
  useEventListener(player, 'playToEnd', () => {
    desired.isPlaying = false
    setState('stop')
  })
  useEventListener(player, 'timeUpdate', ({ currentTime }) => {
    updatePosition(currentTime)
    // On Android 7, the player halves its volume for the sound of a notification, and doesn't raise it again. Don't
    // listen to `volumeChange` instead: if the volume is raised before the player has applied the lower one, the player
    // switches between both forever.
    if (player.volume < 1) player.volume = 1
  })
  // Pause when the app goes to the background or the headphones are unplugged. Phones themselves pause only videos that
  // are already playing: a video that is still loading would start later.
  const pauseForSilence = useStableCallback(() => {
    if (desired.isPlaying && !desired.isAway) pause()
  })
  useEffect(() => videoPlayback.onShouldPause(pauseForSilence), [pauseForSilence])

  function play() {
    desired.isPlaying = true
    // Also check the player's status: the error may have occurred before the listeners were added.
    if (state === 'error' || player.status === 'error') setRetryCount(retryCount + 1)
    else if (state === 'stop') seek(0)
    else start()
  }

  return {
    address,
    player,
    view,
    state,
    play,
    pause,
    seek,
    isPosterHidden: hasFrame && hasStarted,
    handleFirstFrame: () => setHasFrame(true),

    /** To be called when a view starts to show the video, and when `address` changes. Returns a cleanup function. */
    attach(address: string) {
      if (desired.video !== videoKey) {
        Object.assign(desired, { video: videoKey, position: initialTime / 1000, isPlaying: autoPlay })
        setHasFrame(false)
        setHasStarted(false)
      }
      if (!address) {
        setState('error')
        return
      }
      const shown = view.current
      player.timeUpdateEventInterval = POSITION_UPDATE_SECONDS
      // In browsers, a new view starts at 0. On phones, it continues at the current position.
      if (Math.abs(player.currentTime - desired.position) > 1) player.currentTime = desired.position
      if (desired.isPlaying) start()
      else if (state !== 'stop') setState('pause')
      return () => {
        videoPlayback.detachView(player, shown)
      }
    },

    onPageBlur() {
      desired.isAway = true
      player.pause()
      if (state === 'play' || state === 'prepare') setState('pause')
    },
    onPageFocus() {
      desired.isAway = false
      if (desired.isPlaying) play()
    },
  }
}
export type UseVideoResult = ReturnType<typeof useVideo>
