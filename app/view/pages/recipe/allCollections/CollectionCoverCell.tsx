import { Pressable, StyleSheet, View } from 'react-native'
import type { ListCellProps } from '@/components/ui/ListView'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { RecipeCollection } from '@/view/shared/allRecipeCollectionModel'

export const CollectionCoverCell = ({ data }: ListCellProps<Immutable<RecipeCollection>>) => (
  <Pressable style={styles.cell} onPress={() => page.go(data.get('link'))}>
    <ScaleImage image={data.get('coverImage')} width={rpx(690)} scale={0.58} style={styles.cover}>
      <View style={styles.veil}>
        <Text numberOfLines={2} style={[styles.text, styles.title]}>
          {data.get('coverTitle')}
        </Text>
        <Text numberOfLines={1} style={styles.text}>
          由{data.get('clientName')}创建
        </Text>
        <Text style={[styles.text, styles.bold]}>共{data.get('totalNum')}个食谱</Text>
      </View>
    </ScaleImage>
  </Pressable>
)

const styles = StyleSheet.create({
  cell: { alignSelf: 'center', marginTop: rpx(30) },
  cover: { borderRadius: rpx(12) },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: rpx(16),
    paddingHorizontal: rpx(40),
    backgroundColor: 'rgba(0,0,0,0.4)',
  },
  text: { fontSize: rpx(28), lineHeight: rpx(40), textAlign: 'center', color: '#fff' },
  title: { fontSize: rpx(44), lineHeight: rpx(62), fontWeight: 'bold' },
  bold: { fontWeight: 'bold' },
})
