/*
 * Slides a message in from the top and takes it away after a while or when its button is pressed.
 * Both ways end in the same `close` from `useOverlaySlide`. The height of the text is measured
 * after layout, and the result moves the button to suit one or two lines.
 */
import { Image } from 'expo-image'
import { useEffect, useState } from 'react'
import { Animated, Pressable, StyleSheet, View } from 'react-native'
import { useOverlaySlide } from '@/core/dialog/useSlide'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

/**
 * Counted from mounting, so it includes the 250 ms of sliding in.
 */
const DISPLAY_TIME_MS = 6000
/**
 * 164 is the height of a banner with one line of text: 38 padding + 32 tag + 12 margin + 40 line +
 * 42 padding.
 */
const SLIDE_OPTIONS = { from: -rpx(164), duration: 250 }

export interface PushMessageBannerProps extends OverlayProps {
  title?: string
  message: string
  onPress?: () => void
}

/**
 * Banner at the top of the screen for a push notification that arrives while the app is open. So far, it's shown only
 * on `/dev`, the page on which developers try out components.
 */
export function PushMessageBanner({ title, message, onPress, _viewNode }: PushMessageBannerProps) {
  const { style, close } = useOverlaySlide(_viewNode, SLIDE_OPTIONS)
  // Set by the text's `onLayout`. A line is 40 rpx high, so one line stays below the limit of 50
  // and two lines, 80, exceed it. `numberOfLines` cuts off longer text.
  const [hasTwoLines, setTwoLines] = useState(false)

  // biome-ignore lint/correctness/useExhaustiveDependencies: the timer starts only on mount
  useEffect(() => {
    const timer = setTimeout(close, DISPLAY_TIME_MS)
    // Without this, the timer would still call `close` after a banner that was closed early has
    // gone.
    return () => clearTimeout(timer)
  }, [])

  return (
    <Animated.View style={[styles.banner, style]}>
      <View style={styles.row}>
        <Text style={styles.tag} numberOfLines={1}>
          {title || '一则消息'}
        </Text>
        <Image source={pictures.pushMessageIcon} style={styles.icon} tintColor="#fff" />
      </View>
      <Text
        style={styles.message}
        numberOfLines={2}
        onLayout={({ nativeEvent }) => setTwoLines(nativeEvent.layout.height > rpx(50))}
      >
        {message}
      </Text>
      <Pressable
        style={[styles.button, hasTwoLines && styles.lower]}
        onPress={() => {
          // Runs at once, before the banner starts to close, whereas `SharePanel` hands its
          // actions to `close`.
          onPress?.()
          close()
        }}
      >
        <Text style={styles.label}>点击查看</Text>
      </Pressable>
    </Animated.View>
  )
}

/**
 * `lower` keeps the button level with the middle of the text. The text starts at 38 + 32 + 12 =
 * 82, so one line has its middle at 102, which is the button's 72 + 30. With two lines the middle
 * is at 122, which is 92 + 30.
 */
const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    paddingTop: rpx(38),
    paddingHorizontal: rpx(40),
    paddingBottom: rpx(42),
    backgroundColor: '#F5F7F9',
  },
  row: { flexDirection: 'row' },
  tag: {
    maxWidth: rpx(400),
    height: rpx(32),
    lineHeight: rpx(32),
    paddingHorizontal: rpx(8),
    borderTopLeftRadius: rpx(4),
    borderBottomLeftRadius: rpx(4),
    backgroundColor: '#F28E72',
    fontSize: rpx(20),
    fontWeight: '900',
    color: '#fff',
  },
  icon: {
    width: rpx(32),
    height: rpx(32),
    borderTopRightRadius: rpx(4),
    borderBottomRightRadius: rpx(4),
    backgroundColor: '#F28E72',
  },
  message: { marginTop: rpx(12), width: rpx(476), fontSize: rpx(28), lineHeight: rpx(40), color: '#313131' },
  button: {
    position: 'absolute',
    right: rpx(40),
    top: rpx(72),
    width: rpx(144),
    height: rpx(60),
    borderRadius: rpx(30),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#8590A4',
  },
  lower: { top: rpx(92) },
  label: { fontSize: rpx(24), fontWeight: 'bold', color: '#fff' },
})
