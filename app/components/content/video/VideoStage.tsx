import { Image } from 'expo-image'
import { VideoView } from 'expo-video'
import { type ReactNode, useEffect, useState } from 'react'
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { useStable } from '@/core/util/useStable'
import { SeekBar } from './SeekBar'
import type { Video } from './useVideo'

interface VideoStageProps {
  video: Video
  poster?: string
  /** Stands above the button in the middle. */
  notice?: ReactNode
  /** Buttons beside the one for the full screen. */
  buttons?: ReactNode
  /** What lies above the video and its controls, such as an open menu. */
  children?: ReactNode
  isFull: boolean
  onToggleFull(): void
  onControlsChange(isShown: boolean): void
}

/** How long the controls stay while the video plays. */
const CONTROLS_TIME = 4000

/** The video with what everybody knows of players: a tap shows the controls, and they go by themselves. */
export function VideoStage(props: VideoStageProps) {
  const { video, poster, notice, buttons, children, isFull, onToggleFull, onControlsChange } = props
  const { state, address } = video
  // Whoever has just entered the full screen sees how to leave it.
  const [wasTapped, setTapped] = useState(isFull)
  const isRunning = state === 'play' || state === 'prepare'
  const isShown = wasTapped || !isRunning

  const attach = useStable(video.attach)
  useEffect(() => attach(address), [address, attach])
  useEffect(() => {
    if (!wasTapped || !isRunning) return
    const timer = setTimeout(() => setTapped(false), CONTROLS_TIME)
    return () => clearTimeout(timer)
  }, [wasTapped, isRunning])
  const tellControls = useStable(onControlsChange)
  useEffect(() => tellControls(isShown), [isShown, tellControls])

  return (
    <View style={styles.stage}>
      <VideoView
        ref={video.view}
        player={video.player}
        style={styles.video}
        contentFit="contain"
        nativeControls={false}
        playsInline
        // The other kind of surface does not move with the page.
        surfaceType="textureView"
        onFirstFrameRender={video.showFrame}
      />
      {poster && !video.isSeen ? <SignedImage source={{ uri: poster }} style={StyleSheet.absoluteFill} /> : null}
      <Pressable accessibilityLabel="视频" style={StyleSheet.absoluteFill} onPress={() => setTapped(!wasTapped)} />
      <View style={styles.middle} pointerEvents="box-none">
        {notice || (state === 'error' && <Notice text="视频加载失败，点击重试" onPress={video.play} />)}
        {state === 'prepare' && <ActivityIndicator color="#fff" size="large" />}
        {isShown && state !== 'prepare' && (
          <Pressable
            accessibilityLabel={state === 'play' ? '暂停' : '播放'}
            onPress={state === 'play' ? video.pause : video.play}
          >
            {state === 'play' ? (
              <View style={styles.round}>
                <Image source={pictures.pauseIcon} style={styles.pause} tintColor="#fff" />
              </View>
            ) : (
              <Image source={pictures.playIcon} style={styles.play} />
            )}
          </Pressable>
        )}
      </View>
      {isShown && (
        <View style={styles.bar}>
          <SeekBar player={video.player} onSeek={video.seek} />
          <View style={styles.buttons}>
            {buttons}
            <IconButton
              label={isFull ? '退出全屏' : '全屏'}
              icon={isFull ? pictures.smallScreenIcon : pictures.fullScreenIcon}
              onPress={onToggleFull}
            />
          </View>
        </View>
      )}
      {children}
    </View>
  )
}

export const Notice = ({ text, onPress }: { text: string; onPress?(): void }) => (
  <Pressable style={styles.notice} onPress={onPress} disabled={!onPress}>
    <Text style={styles.text}>{text}</Text>
  </Pressable>
)

interface IconButtonProps {
  label: string
  icon: number
  onPress(): void
}

export const IconButton = ({ label, icon, onPress }: IconButtonProps) => (
  <Pressable accessibilityLabel={label} style={styles.button} onPress={onPress}>
    <Image source={icon} style={styles.icon} tintColor="#fff" />
  </Pressable>
)

export const TitleButton = ({ title, onPress }: { title: string; onPress(): void }) => (
  <Pressable style={styles.button} onPress={onPress}>
    <Text style={styles.text}>{title}</Text>
  </Pressable>
)

const styles = StyleSheet.create({
  stage: { flex: 1, backgroundColor: '#000', overflow: 'hidden' },
  // A hair larger than its box, where rounding would leave black lines at the sides.
  video: { width: '100%', height: '100%', transform: [{ scale: 1.004 }] },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: 10 },
  text: { fontSize: 13, color: '#fff' },
  notice: { paddingHorizontal: 14, paddingVertical: 7, borderRadius: 16, backgroundColor: 'rgba(0,0,0,0.6)' },
  play: { width: 56, height: 56 },
  round: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.4)',
  },
  pause: { width: 30, height: 30 },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingHorizontal: 12,
    backgroundColor: 'rgba(0,0,0,0.35)',
  },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end' },
  button: { minWidth: 44, height: 36, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 22, height: 22 },
})
