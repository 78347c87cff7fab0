import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

interface RecipeStepItemProps {
  /** The number of the step, starting at 1. */
  stepNum: number
  image?: string
  text?: string
  onPress?(): void
  /**
   * Called when the user taps the link to the page that shows one step at a time. Without this prop, there is no link.
   */
  onPressFollow?(): void
  style?: StyleProp<ViewStyle>
}

export const RecipeStepItem = ({ stepNum, image, text, onPress, onPressFollow, style }: RecipeStepItemProps) => (
  <Pressable style={[styles.block, style]} onPress={onPress}>
    <View style={styles.heading}>
      <Text style={styles.title}>步骤{stepNum}</Text>
      {onPressFollow && (
        <Text style={styles.follow} onPress={onPressFollow}>
          进入跟做模式
        </Text>
      )}
    </View>
    {image ? <ScaleImage image={image} width={rpx(678)} style={styles.picture} /> : null}
    {text ? <Text style={styles.text}>{text}</Text> : null}
  </Pressable>
)

const styles = StyleSheet.create({
  block: {
    paddingHorizontal: rpx(30),
    paddingBottom: rpx(36),
    borderBottomWidth: 1 / common.pixelRatio,
    borderBottomColor: colors.grayB,
    backgroundColor: '#fff',
  },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: {
    paddingVertical: rpx(28),
    fontSize: rpx(32),
    lineHeight: rpx(44),
    fontWeight: 'bold',
    color: colors.black31,
  },
  follow: { paddingVertical: rpx(28), fontSize: rpx(28), lineHeight: rpx(44), color: colors.blue },
  picture: { alignSelf: 'center', marginBottom: rpx(24), borderRadius: rpx(8) },
  text: { fontSize: rpx(32), lineHeight: rpx(51), color: colors.black31 },
})
