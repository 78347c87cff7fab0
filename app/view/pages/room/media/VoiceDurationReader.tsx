import { useEventListener } from 'expo'
import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video'
import { type Ref, useEffect, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { delay } from '@/core/util/delay'
import { TaskQueue } from '@/core/util/TaskQueue'
import { useStableCallback } from '@/core/util/useStableCallback'

interface VoiceDurationReaderProps {
  uri: string
  /**
   * Called with the duration in seconds. If the player doesn't know it, the number is invalid, e.g. negative or NaN.
   */
  onRead(duration: number): void
}

/** Loads the durations of all messages one after another, because phones only support a few players at a time. */
const durationQueue = new TaskQueue()
/** Durations by URL. Without them, each message would load again whenever the user scrolls back to it. */
const knownDurations = new Map<string, number>()
const LOAD_TIMEOUT_MS = 5000

/** Loads a voice message to find out its duration. Doesn't display anything. */
export function VoiceDurationReader({ uri, onRead }: VoiceDurationReaderProps) {
  const [isReading, setReading] = useState(false)
  const end = useRef<() => void>(undefined)
  const reportDuration = useStableCallback((duration: number) => {
    if (duration > 0) knownDurations.set(uri, duration)
    end.current?.()
    onRead(duration)
  })

  useEffect(() => {
    const known = knownDurations.get(uri)
    if (known) return reportDuration(known)
    let isGone = false
    durationQueue.run(async () => {
      if (isGone) return
      const isRead = new Promise<void>((resolve) => {
        end.current = resolve
      })
      setReading(true)
      await Promise.race([isRead, delay(LOAD_TIMEOUT_MS)])
      setReading(false)
    })
    return () => {
      isGone = true
      end.current?.()
    }
  }, [uri, reportDuration])

  return isReading && <DurationPlayer uri={uri} onRead={reportDuration} />
}

function DurationPlayer({ uri, onRead }: VoiceDurationReaderProps) {
  const player = useVideoPlayer(uri)
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'readyToPlay') onRead(player.duration)
    if (status === 'error') onRead(Number.NaN)
  })
  return <HiddenVideoView player={player} />
}

/** An invisible view for a player. Browsers only load a file if its player has a view. */
export const HiddenVideoView = (props: { player: VideoPlayer; ref?: Ref<VideoView> }) => (
  <VideoView {...props} nativeControls={false} surfaceType="textureView" style={styles.sound} />
)

const styles = StyleSheet.create({ sound: { position: 'absolute', width: 1, height: 1, opacity: 0 } })
