import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'

interface TipBubbleProps {
  text: string
  /** Should do the same as the button that the bubble points at. Without it, taps pass through the bubble. */
  onPress?: () => void
  /** Puts the arrow at the right end of the bubble instead of the left. */
  hasArrowAtRight?: boolean
  style?: StyleProp<ViewStyle>
}

/** A tooltip that points up at a button in the navigation bar. */
export const TipBubble = ({ text, onPress, hasArrowAtRight, style }: TipBubbleProps) => (
  <Pressable style={[styles.bubble, !onPress && styles.untouchable, style]} onPress={onPress}>
    <View style={[styles.pointer, hasArrowAtRight && styles.pointerAtRight]} />
    <View style={styles.box}>
      <Text style={styles.text}>{text}</Text>
    </View>
  </Pressable>
)

interface PublishTipProps {
  onPress(): void
  /** Whether there is a back button to the left of the publish button. */
  hasBackButton?: boolean
}

/**
 * A tooltip that shows new users the publish button. Render it at the top of the page's scrollable content, right below
 * the navigation bar.
 */
export const PublishTip = ({ onPress, hasBackButton }: PublishTipProps) => (
  <View style={[styles.row, hasBackButton && styles.besideBack]}>
    <TipBubble text="点此发布内容" onPress={onPress} />
  </View>
)

const styles = StyleSheet.create({
  row: { paddingLeft: 7, paddingVertical: 5, backgroundColor: '#fff' },
  besideBack: { paddingLeft: 50 },
  bubble: { alignSelf: 'flex-start', height: 49 },
  untouchable: { pointerEvents: 'none' },
  /** A triangle that points up: a bottom border between two transparent side borders. */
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
