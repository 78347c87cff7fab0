import { useEventListener } from 'expo'
import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video'
import { type Ref, useEffect, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { delay } from '@/core/util/delay'
import { TaskQueue } from '@/core/util/TaskQueue'
import { useStable } from '@/core/util/useStable'

interface VoiceLengthProps {
  uri: string
  /** Gets what the player takes for the length, in seconds. */
  onRead(duration: number): void
}

/** The messages of a list tell their lengths one after the other: a phone has players for a few only. */
const readings = new TaskQueue()
const LONGEST_READING = 5000

/** Reads how long a voice message is, as soon as it is its turn. */
export function VoiceLength({ uri, onRead }: VoiceLengthProps) {
  const [isReading, setReading] = useState(false)
  const end = useRef<() => void>(undefined)

  useEffect(() => {
    let isGone = false
    readings.run(async () => {
      if (isGone) return
      const isRead = new Promise<void>((resolve) => {
        end.current = resolve
      })
      setReading(true)
      await Promise.race([isRead, delay(LONGEST_READING)])
      setReading(false)
    })
    return () => {
      isGone = true
      end.current?.()
    }
  }, [])

  const tell = useStable((duration: number) => {
    end.current?.()
    onRead(duration)
  })
  return isReading && <Reader uri={uri} onRead={tell} />
}

function Reader({ uri, onRead }: VoiceLengthProps) {
  const player = useVideoPlayer(uri)
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'readyToPlay') onRead(player.duration)
    if (status === 'error') onRead(Number.NaN)
  })
  return <Sound player={player} />
}

/** A browser loads nothing without a view. */
export const Sound = (props: { player: VideoPlayer; ref?: Ref<VideoView> }) => (
  <VideoView {...props} nativeControls={false} surfaceType="textureView" style={styles.sound} />
)

const styles = StyleSheet.create({ sound: { position: 'absolute', width: 1, height: 1, opacity: 0 } })
