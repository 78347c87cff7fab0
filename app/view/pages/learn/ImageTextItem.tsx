import { StyleSheet, View } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { CourseImageText } from './learnTypes'

export const ImageTextItem = ({ data: { title, introduce } }: { data: CourseImageText }) => (
  <View style={styles.item}>
    {introduce ? <ScaleImage image={introduce} width={rpx(678)} /> : null}
    {title ? <Text style={styles.text}>{title}</Text> : null}
  </View>
)

const styles = StyleSheet.create({
  item: { marginTop: rpx(36), marginHorizontal: rpx(36) },
  text: { marginTop: rpx(16), fontSize: rpx(30), lineHeight: rpx(52), color: colors.black31 },
})
