import { Pressable, StyleSheet } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

interface CountButtonProps {
  icon: number
  text?: number | string
  isActive?: boolean
  /** Accessibility label that says what the button does, as `text` may be just a number. */
  label?: string
  iconSize?: number
  onPress?(): void
}

/** A like or reward button: an icon with a count, highlighted if the current user has liked or rewarded the content. */
export const CountButton = ({ icon, text, isActive, label, iconSize = rpx(36), onPress }: CountButtonProps) => (
  <Pressable
    accessibilityLabel={label && text && text !== label ? `${label} ${text}` : label}
    style={styles.button}
    onPress={onPress}
  >
    <SignedImage source={icon} style={{ width: iconSize, height: iconSize }} />
    <Text style={[styles.count, isActive && styles.active]}>{text}</Text>
  </Pressable>
)

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', gap: rpx(8) },
  count: { fontSize: rpx(24), color: '#999' },
  active: { color: colors.orangeB },
})
