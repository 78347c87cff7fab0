import { StyleSheet, View } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

export const NothingFound = () => (
  <View style={styles.box}>
    <ScaleImage image={pictures.emptyList} width={rpx(350)} scale={1} />
    <Text style={styles.text}>要不试一下别的关键词？</Text>
  </View>
)

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: rpx(30), paddingTop: rpx(120) },
  text: { fontSize: rpx(30), color: '#999' },
})
