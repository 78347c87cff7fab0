/*
 * Renders a centered title between two ornaments that mirror each other. Both come from the same
 * component, and the right one only reverses its direction.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

export const DecoratedTitle = ({ title, style }: { title: string; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.row, style]}>
    <Ornament />
    <Text style={styles.title}>{title}</Text>
    <Ornament style={styles.mirrored} />
  </View>
)

/**
 * Ordered from the outside in for the left side. `style` comes last so that `mirrored` can replace
 * the row direction, which keeps the big square next to the title on both sides.
 */
const Ornament = ({ style }: { style?: ViewStyle }) => (
  <View style={[styles.ornament, style]}>
    <View style={styles.line} />
    <View style={styles.smallSquare} />
    <View style={styles.bigSquare} />
  </View>
)

/**
 * Rotation doesn't affect layout: the 16 rpx square becomes about 22.6 rpx wide and sticks out 3.3
 * rpx per side, within its 6 rpx margin.
 */
const rotatedStyle = { transform: [{ rotate: '45deg' }] }

const styles = StyleSheet.create({
  row: { height: rpx(90), flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  ornament: { flexDirection: 'row', alignItems: 'center' },
  mirrored: { flexDirection: 'row-reverse' },
  line: { width: rpx(60), height: rpx(1), marginHorizontal: rpx(7), backgroundColor: colors.orangeB },
  smallSquare: { width: rpx(8), height: rpx(8), backgroundColor: colors.orangeB, ...rotatedStyle },
  bigSquare: {
    width: rpx(16),
    height: rpx(16),
    marginHorizontal: rpx(6),
    backgroundColor: 'rgba(233,139,113,0.3)',
    ...rotatedStyle,
  },
  title: { marginHorizontal: rpx(14), fontSize: rpx(34), fontWeight: 'bold', color: colors.black31 },
})
