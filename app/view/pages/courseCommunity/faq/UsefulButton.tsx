import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { colors } from '@/core/style/colors'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Faq } from './courseFaq'

interface UsefulButtonProps {
  faq: Faq
  onPress(): void
  style?: StyleProp<ViewStyle>
}

/** A button to mark an answer as useful. */
export function UsefulButton({ faq, onPress, style }: UsefulButtonProps) {
  const isUseful = Boolean(faq.get('faqClient')?.get('likeNum'))
  return (
    <Pressable accessibilityLabel="有用" aria-selected={isUseful} style={[styles.button, style]} onPress={onPress}>
      <SignedImage source={isUseful ? images.new.likeActive : images.new.like} style={styles.icon} />
      <Text style={[styles.count, isUseful && styles.active]}>{faq.get('likeNum') || '有用'}</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', gap: rpx(8) },
  icon: { width: rpx(38), height: rpx(38) },
  count: { fontSize: rpx(26), color: '#686868' },
  active: { color: colors.orangeB },
})
