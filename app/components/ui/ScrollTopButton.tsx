import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'

export function ScrollTopButton({ onPress, style }: { onPress?: () => void; style?: StyleProp<ViewStyle> }) {
  return (
    <TouchableOpacity accessibilityLabel="回到顶部" style={[styles.button, style]} onPress={onPress}>
      <SignedImage source={pictures.scrollTopIcon} style={styles.icon} />
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  button: { position: 'absolute', right: 15, bottom: 20 + common.bottomSpace },
  icon: { width: 40, height: 40 },
})
