import { useEventListener } from 'expo'
import { useVideoPlayer, type VideoView } from 'expo-video'
import { useEffect, useRef, useState } from 'react'
import { useStable } from '@/core/util/useStable'
import { videoPlayer } from '@/platform/videoPlayer'

/** Seconds between two reports of the position. */
const REPORT_INTERVAL = 0.5

/**
 * Several players may be open, and a phone would keep up to 144 MB for each: too much for the app. This is enough for
 * 15 s of what a phone has filmed, and for as much of a lesson as before.
 */
const BUFFER = {
  maxBufferBytes: 32_000_000,
  /** Seconds. The package's own value would let a video that has run out of data go on too soon. */
  minBufferForPlayback: 2,
}

/** "prepare" also while a video waits for more data, "stop" at its end. */
export type VideoState = 'prepare' | 'play' | 'pause' | 'stop' | 'error'

export interface VideoSource {
  uri: string
  /** Tells videos with the same address apart: with another id the video begins anew. */
  id?: string
  /** The picture before the first frame. */
  placeholder?: string
  /** Where the video begins, in milliseconds. */
  initialTime?: number
}

/** Gets milliseconds. */
export type TimeListener = (event: { currentTime: number; duration: number }) => void

/** A video that goes on where it was: after a failure, in another view, and when its page is in front again. */
export function useVideo(
  { uri, id = '', initialTime = 0 }: VideoSource,
  autoPlay: boolean,
  onTimeChange?: TimeListener,
) {
  const [state, setState] = useState<VideoState>('prepare')
  const [hasFrame, setHasFrame] = useState(false)
  /** Until the user wants to see the video, its poster says more than the first frame. */
  const [hasBegun, setBegun] = useState(false)
  /** A new address lets the player load the same video anew. */
  const [attempt, setAttempt] = useState(0)
  const video = `${uri}#${id}`
  const address = uri && `${video}.${attempt}`
  const player = useVideoPlayer(address || null, (created) => {
    created.bufferOptions = BUFFER
  })
  const view = useRef<VideoView>(null)
  /** What the user wants to see, whether it plays already or not. */
  const wish = useRef({ video: '', position: 0, isPlaying: false, isAway: false }).current

  async function start() {
    wish.isPlaying = true
    if (wish.isAway) return
    if (player.status === 'error') setState('error')
    else setState(player.status === 'readyToPlay' ? 'play' : 'prepare')
    if (await videoPlayer.play(player, view.current)) setBegun(true)
    else pause()
  }

  function pause() {
    wish.isPlaying = false
    player.pause()
    // What has ended or failed has to begin anew: a phone's player takes no notice of `play` then.
    setState((last) => (last === 'play' || last === 'prepare' ? 'pause' : last))
  }

  /** Before a video has a length, and while it changes its view, the position means nothing. */
  function report(currentTime: number) {
    if (!(player.duration > 0) || currentTime === wish.position) return
    wish.position = currentTime
    onTimeChange?.({ currentTime: currentTime * 1000, duration: player.duration * 1000 })
  }

  function seek(seconds: number) {
    report(seconds)
    setBegun(true)
    player.currentTime = seconds
    if (state === 'stop') start()
  }

  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') setState('error')
    else if (wish.isPlaying && !wish.isAway) {
      if (status === 'loading') setState('prepare')
      if (status === 'readyToPlay') setState('play')
    }
  })
  useEventListener(player, 'playingChange', ({ isPlaying }) => {
    // A call, or another app that plays. A video that waits for data has another status.
    if (!isPlaying && state === 'play' && player.status === 'readyToPlay' && !wish.isAway) pause()
  })
  useEventListener(player, 'playToEnd', () => {
    wish.isPlaying = false
    setState('stop')
  })
  useEventListener(player, 'timeUpdate', ({ currentTime }) => report(currentTime))
  // A phone's player pauses by itself at most what plays, not what still loads.
  const fallSilent = useStable(() => {
    if (wish.isPlaying && !wish.isAway) pause()
  })
  useEffect(() => videoPlayer.onSilence(fallSilent), [fallSilent])

  function play() {
    wish.isPlaying = true
    // It may have failed before anybody listened.
    if (state === 'error' || player.status === 'error') setAttempt(attempt + 1)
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
    /** The video takes the place of its poster. */
    isSeen: hasFrame && hasBegun,
    showFrame: () => setHasFrame(true),

    /** To be called by each new view, and for each new address. Gives what ends it. */
    attach(address: string) {
      if (wish.video !== video) {
        Object.assign(wish, { video, position: initialTime / 1000, isPlaying: autoPlay })
        setHasFrame(false)
        setBegun(false)
      }
      if (!address) {
        setState('error')
        return
      }
      const shown = view.current
      player.timeUpdateEventInterval = REPORT_INTERVAL
      // A browser's new view begins at 0, a phone's goes on.
      if (Math.abs(player.currentTime - wish.position) > 1) player.currentTime = wish.position
      if (wish.isPlaying) start()
      else if (state !== 'stop') setState('pause')
      return () => {
        videoPlayer.leaveView(player, shown)
      }
    },

    /** The page is no longer in front. */
    leave() {
      wish.isAway = true
      player.pause()
      if (state === 'play' || state === 'prepare') setState('pause')
    },
    comeBack() {
      wish.isAway = false
      if (wish.isPlaying) play()
    },
  }
}
export type Video = ReturnType<typeof useVideo>
