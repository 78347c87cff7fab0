import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'
import { useOneAtATime } from '@/core/util/oneAtATime'

interface FilledButtonProps {
  title?: string
  icon?: number
  /** Text after the title, in a smaller font. */
  note?: string
  /** If this returns a promise, the button shows a spinner and ignores taps until the promise settles. */
  onPress?: () => unknown
  /** Shows the spinner and disables the button while something other than `onPress` is pending. */
  isBusy?: boolean
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

export function FilledButton({
  title = '查看全部分类',
  icon,
  note,
  onPress,
  isBusy,
  style,
  textStyle,
}: FilledButtonProps) {
  const [press, isPressed] = useOneAtATime(() => onPress?.())
  const isWaiting = isPressed || isBusy
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={title}
      accessibilityState={{ busy: isWaiting }}
      style={[styles.button, style]}
      onPress={press}
      disabled={isBusy}
    >
      {isWaiting ? (
        <ActivityIndicator color="#fff" />
      ) : (
        <>
          {icon && <SignedImage source={icon} tintColor="#fff" style={styles.icon} />}
          <Text numberOfLines={1} style={[styles.title, textStyle]}>
            {title}
            {note && <Text style={styles.note}>{note}</Text>}
          </Text>
        </>
      )}
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  button: {
    height: 40,
    marginTop: 10,
    marginHorizontal: 15,
    borderRadius: 4,
    flexDirection: 'row',
    gap: 6,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.orangeA,
  },
  icon: { width: 20, height: 20 },
  title: { flexShrink: 1, fontSize: 16, textAlign: 'center', color: '#fff' },
  note: { fontSize: 13, fontWeight: 'normal' },
})
