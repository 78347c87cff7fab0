import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

interface RecipeRefRowProps {
  image?: string
  title?: string
  /** Name of the recipe's author. */
  clientName?: string
  /** If a question is about one step of the recipe, the number of this step. It's shown instead of the author. */
  stepNum?: number | string
  onPress?(): void
  style?: StyleProp<ViewStyle>
}

/** A row below a post or a question that shows the recipe it refers to. */
export const RecipeRefRow = ({ image, title, clientName, stepNum, onPress, style }: RecipeRefRowProps) => (
  <Pressable style={[styles.row, style]} onPress={onPress}>
    <ScaleImage image={image} width={rpx(88)} scale={1} style={styles.image} />
    <View style={styles.texts}>
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {stepNum ? (
        <Text style={styles.step}>在第{stepNum}个步骤提问</Text>
      ) : (
        <Text numberOfLines={1} style={styles.author}>
          食谱作者：{clientName}
        </Text>
      )}
    </View>
  </Pressable>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: rpx(12),
    borderRadius: rpx(8),
    backgroundColor: common.color.backgroundColor,
  },
  image: { borderRadius: rpx(4) },
  texts: { flex: 1, marginLeft: rpx(20) },
  title: { fontSize: rpx(28), lineHeight: rpx(40), color: colors.black31 },
  step: { fontSize: rpx(24), lineHeight: rpx(34), color: colors.orangeA },
  author: { fontSize: rpx(24), lineHeight: rpx(34), color: '#999' },
})
