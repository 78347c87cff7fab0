import { useEventListener } from 'expo'
import type { VideoPlayer } from 'expo-video'
import { useRef, useState } from 'react'
import { type GestureResponderEvent, StyleSheet, View } from 'react-native'
import { useTouchPosition } from '@/components/ui/useTouchPosition'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'

interface SeekBarProps {
  player: VideoPlayer
  /** Called with the new position in seconds. */
  onSeek(position: number): void
}

const formatTime = (seconds: number) =>
  `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, '0')}`

export function SeekBar({ player, onSeek }: SeekBarProps) {
  const [position, setPosition] = useState(player.currentTime)
  const width = useRef(1)
  const touch = useTouchPosition()
  /** Position of the finger on the bar, from 0 to 1. Undefined if the user isn't touching the bar. */
  const [drag, setDrag] = useState<number>()
  const duration = player.duration || 0
  const progress = drag ?? (duration && Math.min(position / duration, 1))

  useEventListener(player, 'timeUpdate', ({ currentTime }) => setPosition(currentTime))
  const updateDrag = (event: GestureResponderEvent) => {
    const part = Math.max(0, Math.min(touch.getPosition(event).x / width.current, 1))
    setDrag(part)
    return part
  }
  return (
    <View style={styles.row}>
      <Text style={styles.time}>{formatTime(progress * duration)}</Text>
      <View
        accessibilityLabel="进度"
        style={styles.touch}
        onLayout={({ nativeEvent }) => {
          width.current = nativeEvent.layout.width
        }}
        onStartShouldSetResponder={() => duration > 0}
        onResponderTerminationRequest={() => false}
        onResponderGrant={(event) => {
          touch.startTouch(event)
          updateDrag(event)
          // Returning true keeps a list around the video from taking over the gesture when the finger moves up or down.
          return true
        }}
        onResponderMove={updateDrag}
        onResponderRelease={(event) => {
          const target = updateDrag(event) * duration
          setPosition(target)
          onSeek(target)
          setDrag(undefined)
        }}
        // The system has taken over the gesture, e.g. to go back: don't seek.
        onResponderTerminate={() => setDrag(undefined)}
      >
        <View style={styles.line} pointerEvents="none">
          <View style={[styles.done, { width: `${progress * 100}%` }]} />
        </View>
      </View>
      <Text style={styles.time}>{formatTime(duration)}</Text>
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
