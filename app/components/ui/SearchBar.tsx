import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { images } from '@/core/style/images'
import { Text } from '@/core/style/Text'

interface SearchBarProps {
  onPress?: () => void
  placeholder?: string
  style?: StyleProp<ViewStyle>
}

/** A button that looks like a search field and opens a search page. */
export const SearchBar = ({
  onPress = () => page.go('search'),
  placeholder = '搜索食谱/食材',
  style,
}: SearchBarProps) => (
  <Pressable style={[styles.bar, style]} onPress={onPress}>
    <SignedImage source={images.common.search} style={styles.icon} contentFit="contain" />
    <Text numberOfLines={1} style={styles.placeholder}>
      {placeholder}
    </Text>
  </Pressable>
)

const styles = StyleSheet.create({
  bar: {
    height: 36,
    paddingHorizontal: 10,
    borderRadius: 4,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: '#F0F0EF',
  },
  icon: { width: 16, height: 16, tintColor: '#949494' },
  placeholder: { flexShrink: 1, marginLeft: 7, fontSize: 15, color: '#949494' },
})
