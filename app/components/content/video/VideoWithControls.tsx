import { Image } from 'expo-image'
import { VideoView } from 'expo-video'
import { type ReactNode, useEffect, useState } from 'react'
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'
import { useStableCallback } from '@/core/util/useStableCallback'
import { SeekBar } from './SeekBar'
import type { UseVideoResult } from './useVideo'

interface VideoWithControlsProps {
  video: UseVideoResult
  poster?: string
  /** A message above the play button in the center of the video. */
  notice?: ReactNode
  /** More buttons, to the left of the full-screen button. */
  buttons?: ReactNode
  /** An open menu. It's on top of the video and its controls. */
  children?: ReactNode
  isFull: boolean
  onToggleFull(): void
  /** Called with false when the controls are hidden or covered by a menu. */
  onControlsChange(isShown: boolean): void
}

const CONTROLS_TIMEOUT_MS = 4000

/** Pressing the video shows or hides the controls. While the video plays, they hide after a few seconds. */
export function VideoWithControls(props: VideoWithControlsProps) {
  const { video, poster, notice, buttons, children, isFull, onToggleFull, onControlsChange } = props
  const { state, address } = video
  // Show the controls at first in full screen, so that the user sees how to leave it.
  const [wasTapped, setTapped] = useState(isFull)
  const isRunning = state === 'play' || state === 'prepare'
  const areControlsShown = wasTapped || !isRunning

  const attach = useStableCallback(video.attach)
  useEffect(() => attach(address), [address, attach])
  useEffect(() => {
    if (!wasTapped || !isRunning) return
    const timer = setTimeout(() => setTapped(false), CONTROLS_TIMEOUT_MS)
    return () => clearTimeout(timer)
  }, [wasTapped, isRunning])
  const notifyControlsChange = useStableCallback(onControlsChange)
  const areControlsInFront = areControlsShown && !children
  useEffect(() => notifyControlsChange(areControlsInFront), [areControlsInFront, notifyControlsChange])

  return (
    <View style={styles.stage}>
      <VideoView
        ref={video.view}
        player={video.player}
        style={styles.video}
        contentFit="contain"
        nativeControls={false}
        playsInline
        // On Android, the default "surfaceView" doesn't move with the page when it's scrolled.
        surfaceType="textureView"
        onFirstFrameRender={video.handleFirstFrame}
      />
      {poster && !video.isPosterHidden ? (
        <SignedImage source={{ uri: poster }} style={StyleSheet.absoluteFill} />
      ) : null}
      <Pressable accessibilityLabel="视频" style={StyleSheet.absoluteFill} onPress={() => setTapped(!wasTapped)} />
      <View style={styles.middle} pointerEvents="box-none">
        {notice || (state === 'error' && <VideoNotice text="视频加载失败，点击重试" onPress={video.play} />)}
        {state === 'prepare' && <ActivityIndicator color="#fff" size="large" />}
        {areControlsShown && state !== 'prepare' && (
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
      {areControlsShown && (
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

export const VideoNotice = ({ text, onPress }: { text: string; onPress?(): void }) => (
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

export const VideoTextButton = ({ title, onPress }: { title: string; onPress(): void }) => (
  <Pressable style={styles.button} onPress={onPress}>
    <Text style={styles.text}>{title}</Text>
  </Pressable>
)

const styles = StyleSheet.create({
  stage: { flex: 1, backgroundColor: '#000', overflow: 'hidden' },
  // Slightly larger than its container: otherwise rounding can leave black lines at the edges.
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
