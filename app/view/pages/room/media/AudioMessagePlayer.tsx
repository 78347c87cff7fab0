import { useEventListener } from 'expo'
import { useState } from 'react'
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import { useExclusivePlayer } from './useExclusivePlayer'
import { HiddenVideoView, VoiceDurationReader } from './VoiceDurationReader'

interface AudioMessagePlayerProps {
  uri: string
  /** Width for messages of 20 seconds or longer. Shorter messages are narrower. */
  maxWidth: number
  onFirstPlay(): void
  /** Called with the duration in seconds as soon as it's known. */
  onLoad(duration: number): void
}

const MIN_BAR_WIDTH = 140
const FULL_WIDTH_SECONDS = 20

const getBarWidth = (duration: number, maxWidth: number) =>
  duration >= FULL_WIDTH_SECONDS
    ? Math.max(MIN_BAR_WIDTH, maxWidth)
    : MIN_BAR_WIDTH + (duration / FULL_WIDTH_SECONDS) * Math.max(0, maxWidth - MIN_BAR_WIDTH)

const getPlayedFraction = (time = 0, duration: number) => (duration ? Math.min(1, time / duration) : 0)

/** A voice message. Its player is only created when the user taps play, because phones only support a few players. */
export function AudioMessagePlayer({ uri, maxWidth, onFirstPlay, onLoad }: AudioMessagePlayerProps) {
  const [duration, setDuration] = useState(0)
  const [isOpen, setOpen] = useState(false)
  /** Position where the message continues, in seconds. Undefined until it has been played. */
  const [startTime, setStartTime] = useState<number>()

  const handleDuration = (next: number) => {
    // Recordings made in a browser don't contain their duration. Players on phones then report a negative number, and
    // browsers an infinite one until the recording has been played to the end.
    if (!Number.isFinite(next) || next <= 0) return
    setDuration(next)
    onLoad(next)
  }
  const open = () => {
    setOpen(true)
    if (startTime === undefined) onFirstPlay()
  }
  const close = (next: number) => {
    setStartTime(next)
    setOpen(false)
  }
  return (
    <View style={[styles.bar, { width: getBarWidth(duration, maxWidth) }]}>
      {isOpen ? (
        <ActiveAudioPlayer
          uri={uri}
          duration={duration}
          startTime={startTime ?? 0}
          onLoad={handleDuration}
          onClose={close}
        />
      ) : (
        <>
          {!duration && <VoiceDurationReader uri={uri} onRead={handleDuration} />}
          <AudioControls isPlaying={false} playedFraction={getPlayedFraction(startTime, duration)} onPress={open} />
        </>
      )}
    </View>
  )
}

interface ActiveAudioPlayerProps extends Pick<AudioMessagePlayerProps, 'uri' | 'onLoad'> {
  duration: number
  startTime: number
  /** Called with the current position, in seconds, when another player starts or another screen opens. */
  onClose(time: number): void
}

function ActiveAudioPlayer({ uri, duration, startTime, onLoad, onClose }: ActiveAudioPlayerProps) {
  const [time, setTime] = useState(startTime)
  const media = useExclusivePlayer(
    { uri, initialTime: startTime * 1000 },
    ({ currentTime }) => setTime(currentTime / 1000),
    // Unmount this player when another one starts or another screen opens: a lesson has many messages, and phones only
    // support a few players.
    () => onClose(media.hasEnded ? 0 : time),
  )
  const { player, view, hasEnded, toggle } = media

  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'readyToPlay' && player.duration !== duration) onLoad(player.duration)
  })
  // Reset the progress at the end: the player may still report its last position.
  const playedFraction = hasEnded ? 0 : getPlayedFraction(time, duration)
  return (
    <>
      <HiddenVideoView ref={view} player={player} />
      <AudioControls {...media} playedFraction={playedFraction} onPress={toggle} />
    </>
  )
}

interface AudioControlsProps {
  isPlaying: boolean
  isLoading?: boolean
  playedFraction: number
  onPress(): void
}

const AudioControls = ({ isPlaying, isLoading, playedFraction, onPress }: AudioControlsProps) => (
  <>
    <Pressable accessibilityLabel={isPlaying ? '暂停语音' : '播放语音'} style={styles.button} onPress={onPress}>
      {isLoading ? (
        <ActivityIndicator color="#fff" size="small" />
      ) : (
        <SignedImage source={isPlaying ? pictures.pauseIcon : images.video.play} tintColor="#fff" style={styles.icon} />
      )}
    </Pressable>
    <View style={styles.track}>
      <View style={[styles.played, { width: `${playedFraction * 100}%` }]} />
      <View style={[styles.thumb, { left: `${playedFraction * 100}%` }]} />
    </View>
  </>
)

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 40,
    paddingLeft: 5,
    paddingRight: 20,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: '#ccc',
    borderRadius: 20,
    backgroundColor: '#fff',
  },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 30,
    height: 30,
    borderRadius: 15,
    backgroundColor: common.color.blueColor,
  },
  icon: { width: 16, height: 16 },
  track: { flex: 1, height: 3, borderRadius: 1.5, backgroundColor: '#d8d8d8' },
  played: { height: 3, borderRadius: 1.5, backgroundColor: common.color.blueColor },
  thumb: {
    position: 'absolute',
    top: -6,
    width: 15,
    height: 15,
    marginLeft: -7,
    borderRadius: 7.5,
    backgroundColor: '#fff',
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.3)',
  },
})
