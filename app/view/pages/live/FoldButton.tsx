import { Pressable, StyleSheet } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { pictures } from '@/core/style/pictures'

/** An arrow that expands or collapses the long text or list above it. */
export const FoldButton = ({ isFolded, onPress }: { isFolded: boolean; onPress(): void }) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={isFolded ? '展开' : '收起'}
    style={styles.button}
    onPress={onPress}
  >
    <SignedImage source={pictures.downIcon} style={[styles.icon, !isFolded && styles.turned]} tintColor="#999" />
  </Pressable>
)

const styles = StyleSheet.create({
  button: { alignSelf: 'center', padding: 8 },
  icon: { width: 24, height: 24 },
  turned: { transform: [{ rotate: '180deg' }] },
})
