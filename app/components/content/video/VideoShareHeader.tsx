import { Animated, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { type BarOpacity, HeaderShade, TintedHeaderContent } from '@/components/ui/TintedHeaderContent'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { Text } from '@/core/style/Text'

interface VideoShareHeaderProps {
  /** Opacity of the header's white background: 0 over the video, 1 after the video has scrolled out of view. */
  progress: BarOpacity
  /** Title next to the back icon. */
  backText?: string
  onBack?(): void
  onShare(): void
  shareSource?: number
  shareLabel?: string
  /** Hides the buttons, but not the header's background. */
  controlHidden?: boolean
  style?: StyleProp<ViewStyle>
}

/** A header with back and share buttons for pages that start with a video. The status bar's background stays black. */
export function VideoShareHeader(props: VideoShareHeaderProps) {
  const { progress, backText, onBack, onShare, controlHidden, style } = props
  const { shareSource = pictures.shareIcon, shareLabel = '分享' } = props

  return (
    <View style={[styles.header, { paddingTop: common.topBarHeight }, style]} pointerEvents="box-none">
      <Animated.View style={[StyleSheet.absoluteFill, styles.white, { opacity: progress }]} pointerEvents="none" />
      <View style={[styles.strip, { height: common.topBarHeight }]} />
      {!controlHidden && (
        <>
          <HeaderShade progress={progress} />
          <Pressable accessibilityLabel="返回" style={styles.back} onPress={onBack ?? (() => page.back())}>
            <TintedHeaderContent progress={progress}>
              {(color) => (
                <View style={styles.row}>
                  <SignedImage source={pictures.navBackIcon} style={[styles.icon, { tintColor: color }]} />
                  <Text numberOfLines={1} style={[styles.title, { color }]}>
                    {backText}
                  </Text>
                </View>
              )}
            </TintedHeaderContent>
          </Pressable>
          <Pressable accessibilityLabel={shareLabel} style={styles.share} onPress={onShare}>
            <TintedHeaderContent progress={progress}>
              {(color) => <SignedImage source={shareSource} style={[styles.icon, { tintColor: color }]} />}
            </TintedHeaderContent>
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
