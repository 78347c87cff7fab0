import { Animated, StyleSheet, View } from 'react-native'
import { PAGE_WIDTH } from '@/components/ui/Carousel'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'

interface BannerDotsProps {
  type: 'normal' | 'paginationRight'
  count: number
  /** Scroll offset of the carousel. It's `PAGE_WIDTH` when the first slide is in view. */
  offset: Animated.Value
  /** Width of the pictures. With "paginationRight", the dots are aligned with the right edge of the pictures. */
  width: number
}

export function BannerDots({ type, count, offset, width }: BannerDotsProps) {
  const isRight = type === 'paginationRight'
  const dot = isRight ? styles.smallDot : styles.dot
  const last = (count - 1) * (isRight ? SMALL_DOT_SPACING : DOT_SPACING)
  const end = count * PAGE_WIDTH
  // The carousel is endless: page 0 is a copy of the last slide, and the page after the last slide is a copy of the
  // first one.
  const translateX = offset.interpolate({
    inputRange: [0, PAGE_WIDTH - 1, PAGE_WIDTH, end, end + 1, end + PAGE_WIDTH],
    outputRange: [last, last, 0, last, 0, 0],
  })
  return (
    <View pointerEvents="none" style={isRight ? [styles.strip, { width }] : styles.middle}>
      <View style={isRight ? styles.rightRow : styles.row}>
        {Array.from({ length: count }, (_, index) => (
          <View key={index} style={dot} />
        ))}
        <Animated.View style={[dot, styles.mark, { transform: [{ translateX }] }]} />
      </View>
    </View>
  )
}

const DOT_SPACING = rpx(22)
const SMALL_DOT_SPACING = rpx(16)
const DOT_SIZE = rpx(12)
const SMALL_DOT_SIZE = rpx(8)

const styles = StyleSheet.create({
  middle: { position: 'absolute', bottom: rpx(20), alignSelf: 'center' },
  strip: { position: 'absolute', bottom: 0, alignSelf: 'center', height: rpx(75) },
  row: { flexDirection: 'row', gap: DOT_SPACING - DOT_SIZE },
  rightRow: {
    position: 'absolute',
    top: rpx(48),
    right: rpx(30),
    flexDirection: 'row',
    gap: SMALL_DOT_SPACING - SMALL_DOT_SIZE,
  },
  dot: {
    width: DOT_SIZE,
    height: DOT_SIZE,
    borderRadius: DOT_SIZE / 2,
    backgroundColor: 'rgba(255,255,255,0.8)',
  },
  smallDot: {
    width: SMALL_DOT_SIZE,
    height: SMALL_DOT_SIZE,
    borderRadius: SMALL_DOT_SIZE / 2,
    backgroundColor: 'rgba(255,255,255,0.5)',
  },
  mark: { position: 'absolute', left: 0, backgroundColor: colors.orangeB },
})
