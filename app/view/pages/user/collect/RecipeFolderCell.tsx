import { Pressable, StyleSheet, View } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { RecipeFolder } from './clientCollectModel'

export function RecipeFolderCell({ data }: { data: Immutable<RecipeFolder> }) {
  const [first, ...others] = [0, 1, 2].map((index) => data.get('coverImages')?.get(index))
  return (
    <Pressable style={styles.card} onPress={() => page.go(data.get('link'))}>
      <ScaleImage image={first} width={CARD_WIDTH} scale={284 / 328} style={styles.picture} />
      <View style={styles.others}>
        {others.map((image, index) => (
          <ScaleImage key={index} image={image} width={rpx(160)} scale={1} style={styles.picture} />
        ))}
      </View>
      <Text numberOfLines={1} style={styles.title}>
        {data.get('coverTitle')}
      </Text>
      <Text numberOfLines={1} style={styles.count}>
        {data.get('totalNum')}道食谱
      </Text>
    </Pressable>
  )
}

const CARD_WIDTH = rpx(328)

const styles = StyleSheet.create({
  card: { width: CARD_WIDTH, height: rpx(550) },
  /** The gray background is the placeholder for a missing picture. */
  picture: { borderRadius: rpx(8), backgroundColor: colors.grayB },
  others: { flexDirection: 'row', justifyContent: 'space-between', marginTop: rpx(8) },
  title: { marginTop: rpx(14), fontSize: rpx(28), lineHeight: rpx(40), fontWeight: 'bold', color: colors.black31 },
  count: { fontSize: rpx(24), lineHeight: rpx(34), color: '#999' },
})
