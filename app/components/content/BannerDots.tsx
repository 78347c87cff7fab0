import { Animated, StyleSheet, View } from 'react-native'
import { PAGE_WIDTH } from '@/components/ui/LoopPager'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'

interface BannerDotsProps {
  type: 'normal' | 'paginationRight'
  count: number
  /** Where the pager stands. */
  offset: Animated.Value
  /** The width of the pictures. */
  width: number
}

/** A dot for each slide, and a mark that moves with the pager. */
export function BannerDots({ type, count, offset, width }: BannerDotsProps) {
  const isRight = type === 'paginationRight'
  const dot = isRight ? styles.smallDot : styles.dot
  const last = (count - 1) * (isRight ? SMALL_STEP : STEP)
  const end = count * PAGE_WIDTH
  // Beyond the last slide comes the first one, and before the first the last.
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

const STEP = rpx(22)
const SMALL_STEP = rpx(16)
const SIZE = rpx(12)
const SMALL_SIZE = rpx(8)

const styles = StyleSheet.create({
  middle: { position: 'absolute', bottom: rpx(20), alignSelf: 'center' },
  strip: { position: 'absolute', bottom: 0, alignSelf: 'center', height: rpx(75) },
  row: { flexDirection: 'row', gap: STEP - SIZE },
  rightRow: { position: 'absolute', top: rpx(48), right: rpx(30), flexDirection: 'row', gap: SMALL_STEP - SMALL_SIZE },
  dot: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    backgroundColor: 'rgba(255,255,255,0.8)',
  },
  smallDot: {
    width: SMALL_SIZE,
    height: SMALL_SIZE,
    borderRadius: SMALL_SIZE / 2,
    backgroundColor: 'rgba(255,255,255,0.5)',
  },
  mark: { position: 'absolute', left: 0, backgroundColor: colors.orangeB },
})
