import { Pressable, StyleSheet } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

interface CountButtonProps {
  icon: number
  text?: number | string
  isActive?: boolean
  /** What the button does, where the text is a number. */
  label?: string
  iconSize?: number
  onPress?(): void
}

/** An icon with the number of those who have liked or rewarded something, in colour when the user has. */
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
