import { useEventListener } from 'expo'
import type { VideoPlayer } from 'expo-video'
import { useRef, useState } from 'react'
import { type GestureResponderEvent, StyleSheet, View } from 'react-native'
import { useTouchPlace } from '@/components/ui/useTouchPlace'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'

interface SeekBarProps {
  player: VideoPlayer
  /** Gets seconds. */
  onSeek(position: number): void
}

const toClock = (seconds: number) => `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, '0')}`

/** How far the video is. A tap or a drag goes elsewhere. */
export function SeekBar({ player, onSeek }: SeekBarProps) {
  const [position, setPosition] = useState(player.currentTime)
  const width = useRef(1)
  const touch = useTouchPlace()
  /** Where the finger is, as a part of the whole. */
  const [drag, setDrag] = useState<number>()
  const duration = player.duration || 0
  const progress = drag ?? (duration && Math.min(position / duration, 1))

  useEventListener(player, 'timeUpdate', ({ currentTime }) => setPosition(currentTime))
  const follow = (event: GestureResponderEvent) => {
    const part = Math.max(0, Math.min(touch.find(event).x / width.current, 1))
    setDrag(part)
    return part
  }
  return (
    <View style={styles.row}>
      <Text style={styles.time}>{toClock(progress * duration)}</Text>
      <View
        accessibilityLabel="进度"
        style={styles.touch}
        onLayout={({ nativeEvent }) => {
          width.current = nativeEvent.layout.width
        }}
        onStartShouldSetResponder={() => duration > 0}
        onResponderTerminationRequest={() => false}
        onResponderGrant={(event) => {
          touch.begin(event)
          follow(event)
          // Else a list around the video takes the finger as soon as that strays.
          return true
        }}
        onResponderMove={follow}
        onResponderRelease={(event) => {
          const target = follow(event) * duration
          setPosition(target)
          onSeek(target)
          setDrag(undefined)
        }}
        // A gesture of the phone has taken the finger.
        onResponderTerminate={() => setDrag(undefined)}
      >
        <View style={styles.line} pointerEvents="none">
          <View style={[styles.done, { width: `${progress * 100}%` }]} />
        </View>
      </View>
      <Text style={styles.time}>{toClock(duration)}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  time: { minWidth: 30, fontSize: 11, color: '#fff', textAlign: 'center' },
  touch: { flex: 1, height: 28, justifyContent: 'center' },
  line: { height: 3, borderRadius: 2, backgroundColor: 'rgba(255,255,255,0.4)', overflow: 'hidden' },
  done: { height: 3, backgroundColor: colors.orangeA },
})
