/*
 * Shows a picture with a line of text below it, for lists without entries.
 */
import { StyleSheet, View } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

/** The default empty state of a `ListView`. */
export function EmptyList({ text = '暂无内容' }: { text?: string }) {
  return (
    <View style={styles.box}>
      <ScaleImage image={pictures.emptyList} width={rpx(300)} />
      <Text style={styles.text}>{text}</Text>
    </View>
  )
}

/**
 * As the screen is 750 rpx wide, the box is a full-width square, which centers its content without
 * depending on the list's height.
 */
const styles = StyleSheet.create({
  box: { width: rpx(750), height: rpx(750), alignItems: 'center', justifyContent: 'center' },
  text: { marginTop: rpx(30), fontSize: rpx(32), color: '#999' },
})
