import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { Animated, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'

type Progress = Animated.AnimatedInterpolation<number>

interface VideoShareHeaderProps {
  /** 0 lies open over the video, 1 is a white bar: the video has scrolled away. */
  progress: Progress
  /** Stands beside the back button. */
  backText?: string
  onBack?(): void
  onShare(): void
  shareSource?: number
  shareLabel?: string
  /** Leaves only the bar. */
  controlHidden?: boolean
  style?: StyleProp<ViewStyle>
}

/** The header over a page that begins with a video. The status bar stays on black. */
export function VideoShareHeader(props: VideoShareHeaderProps) {
  const { progress, backText, onBack, onShare, controlHidden, style } = props
  const { shareSource = pictures.shareIcon, shareLabel = '分享' } = props
  const overVideo = progress.interpolate({ inputRange: [0, 0.1], outputRange: [1, 0], extrapolate: 'clamp' })

  return (
    <View style={[styles.header, { paddingTop: common.topBarHeight }, style]} pointerEvents="box-none">
      <Animated.View style={[StyleSheet.absoluteFill, styles.white, { opacity: progress }]} pointerEvents="none" />
      <View style={[styles.strip, { height: common.topBarHeight }]} />
      {!controlHidden && (
        <>
          <Animated.View style={[StyleSheet.absoluteFill, { opacity: overVideo }]} pointerEvents="none">
            <LinearGradient style={StyleSheet.absoluteFill} colors={SHADOW} />
          </Animated.View>
          <Pressable accessibilityLabel="返回" style={styles.back} onPress={onBack ?? (() => page.back())}>
            <Fading progress={progress}>
              {(color) => (
                <View style={styles.row}>
                  <SignedImage source={pictures.navBackIcon} style={[styles.icon, { tintColor: color }]} />
                  <Text numberOfLines={1} style={[styles.title, { color }]}>
                    {backText}
                  </Text>
                </View>
              )}
            </Fading>
          </Pressable>
          <Pressable accessibilityLabel={shareLabel} style={styles.share} onPress={onShare}>
            <Fading progress={progress}>
              {(color) => <SignedImage source={shareSource} style={[styles.icon, { tintColor: color }]} />}
            </Fading>
          </Pressable>
        </>
      )}
    </View>
  )
}

/** White over the video, with a shadow for light ones; its colour on the bar fades in above. */
const Fading = ({ progress, children }: { progress: Progress; children(color: string): ReactNode }) => (
  <View>
    <View style={styles.shadow}>{children('#000')}</View>
    {children('#fff')}
    <Animated.View style={[StyleSheet.absoluteFill, { opacity: progress }]}>{children(colors.black31)}</Animated.View>
  </View>
)

const SHADOW = ['rgba(0,0,0,0.25)', 'rgba(0,0,0,0.125)', 'rgba(0,0,0,0)'] as const

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0, flexDirection: 'row', justifyContent: 'space-between' },
  white: { backgroundColor: '#fff' },
  strip: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: '#000' },
  back: { flexShrink: 1, height: 44, paddingHorizontal: 18, justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center' },
  share: { height: 44, paddingHorizontal: 18, justifyContent: 'center' },
  icon: { width: 27, height: 27 },
  shadow: { position: 'absolute', left: 1, top: 1, right: -1, opacity: 0.3 },
  title: { flexShrink: 1, fontSize: 15 },
})
