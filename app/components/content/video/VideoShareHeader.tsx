import { Animated, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { type BarProgress, OverPicture, Shade } from '@/components/ui/OverPicture'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'

interface VideoShareHeaderProps {
  /** 0 lies open over the video, 1 is a white bar: the video has scrolled away. */
  progress: BarProgress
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

  return (
    <View style={[styles.header, { paddingTop: common.topBarHeight }, style]} pointerEvents="box-none">
      <Animated.View style={[StyleSheet.absoluteFill, styles.white, { opacity: progress }]} pointerEvents="none" />
      <View style={[styles.strip, { height: common.topBarHeight }]} />
      {!controlHidden && (
        <>
          <Shade progress={progress} />
          <Pressable accessibilityLabel="返回" style={styles.back} onPress={onBack ?? (() => page.back())}>
            <OverPicture progress={progress}>
              {(color) => (
                <View style={styles.row}>
                  <SignedImage source={pictures.navBackIcon} style={[styles.icon, { tintColor: color }]} />
                  <Text numberOfLines={1} style={[styles.title, { color }]}>
                    {backText}
                  </Text>
                </View>
              )}
            </OverPicture>
          </Pressable>
          <Pressable accessibilityLabel={shareLabel} style={styles.share} onPress={onShare}>
            <OverPicture progress={progress}>
              {(color) => <SignedImage source={shareSource} style={[styles.icon, { tintColor: color }]} />}
            </OverPicture>
          </Pressable>
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0, flexDirection: 'row', justifyContent: 'space-between' },
  white: { backgroundColor: '#fff' },
  strip: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: '#000' },
  back: { flexShrink: 1, height: 44, paddingHorizontal: 18, justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center' },
  share: { height: 44, paddingHorizontal: 18, justifyContent: 'center' },
  icon: { width: 27, height: 27 },
  title: { flexShrink: 1, fontSize: 15 },
})
