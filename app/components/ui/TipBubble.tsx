import { StyleSheet, View } from 'react-native'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'

interface TipBubbleProps {
  text: string
  /** The distance from an edge of the screen. It points up near that edge. */
  left?: number
  right?: number
  /** Right below the navigation bar when absent. */
  top?: number
}

/** Points at a button in the navigation bar. Taps go through it. */
export const TipBubble = ({ text, left, right, top = common.topBarHeight + 34 }: TipBubbleProps) => (
  <View style={[styles.bubble, { left, right, top }]}>
    <View style={[styles.pointer, right !== undefined && styles.pointerAtRight]} />
    <View style={styles.box}>
      <Text style={styles.text}>{text}</Text>
    </View>
  </View>
)

const styles = StyleSheet.create({
  bubble: { position: 'absolute', height: 49, pointerEvents: 'none' },
  /** A triangle that points up: the lower border between two that are not seen. */
  pointer: {
    marginHorizontal: 14,
    width: 0,
    borderBottomWidth: 9,
    borderBottomColor: colors.orangeA,
    borderLeftWidth: 7.5,
    borderRightWidth: 7.5,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
  pointerAtRight: { alignSelf: 'flex-end' },
  box: {
    flex: 1,
    paddingHorizontal: 14,
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: colors.orangeA,
  },
  text: { fontSize: 14, fontWeight: 'bold', color: '#fff' },
})
