import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

interface KeywordTagsProps {
  itemsData: readonly string[]
  onPress(keyword: string): void
  style?: StyleProp<ViewStyle>
}

export const KeywordTags = ({ itemsData, onPress, style }: KeywordTagsProps) => (
  <View style={[styles.tags, style]}>
    {itemsData.map((keyword) => (
      <Pressable key={keyword} accessibilityRole="button" style={styles.tag} onPress={() => onPress(keyword)}>
        <Text numberOfLines={1} style={styles.keyword}>
          {keyword}
        </Text>
      </Pressable>
    ))}
  </View>
)

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: rpx(20) },
  tag: {
    maxWidth: common.size.width - rpx(60),
    height: rpx(64),
    paddingHorizontal: rpx(24),
    borderRadius: rpx(32),
    justifyContent: 'center',
    backgroundColor: common.color.backgroundColor,
  },
  keyword: { fontSize: rpx(28), color: colors.black31 },
})
