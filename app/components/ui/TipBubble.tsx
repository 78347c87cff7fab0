import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'

interface TipBubbleProps {
  text: string
  /** Does what the button does. Without it taps go through the bubble. */
  onPress?: () => void
  /** The button is at the right edge of the bar. */
  isAtRight?: boolean
  style?: StyleProp<ViewStyle>
}

/** Points at a button in the navigation bar above it. */
export const TipBubble = ({ text, onPress, isAtRight, style }: TipBubbleProps) => (
  <Pressable style={[styles.bubble, !onPress && styles.untouchable, style]} onPress={onPress}>
    <View style={[styles.pointer, isAtRight && styles.pointerAtRight]} />
    <View style={styles.box}>
      <Text style={styles.text}>{text}</Text>
    </View>
  </Pressable>
)

interface PublishTipProps {
  onPress(): void
  /** The publish button stands beside a back button. */
  isBesideBack?: boolean
}

/** Shows new users where to publish, between the navigation bar and a page that begins white. */
export const PublishTip = ({ onPress, isBesideBack }: PublishTipProps) => (
  <View style={[styles.row, isBesideBack && styles.besideBack]}>
    <TipBubble text="点此发布内容" onPress={onPress} />
  </View>
)

const styles = StyleSheet.create({
  row: { paddingLeft: 7, paddingVertical: 5, backgroundColor: '#fff' },
  besideBack: { paddingLeft: 50 },
  bubble: { alignSelf: 'flex-start', height: 49 },
  untouchable: { pointerEvents: 'none' },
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
