import { Pressable, StyleSheet, View } from 'react-native'
import { ExpertBadge } from '@/components/content/ExpertBadge'
import { RoundImage } from '@/components/ui/RoundImage'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { RecipeCollection } from './collectionActivityModel'

export const CollectionActivityCell = ({ data }: { data: Immutable<RecipeCollection> }) => (
  <Pressable style={styles.cell} onPress={() => page.go(data.get('link'))}>
    <View style={styles.author}>
      <RoundImage image={data.get('clientImage')} width={rpx(80)} />
      <Text numberOfLines={1} style={styles.name}>
        {data.get('clientName')}
      </Text>
      <ExpertBadge isMaster={data.get('isMaster')} />
    </View>
    <Text numberOfLines={1} style={styles.title}>
      {data.get('coverTitle')}
    </Text>
    <ScaleImage image={data.get('coverImage')} width={rpx(690)} scale={0.58} style={styles.cover} />
  </Pressable>
)

const styles = StyleSheet.create({
  cell: { gap: rpx(20), padding: rpx(30), backgroundColor: '#fff' },
  author: { flexDirection: 'row', alignItems: 'center', gap: rpx(16) },
  name: { flexShrink: 1, maxWidth: rpx(470), fontSize: rpx(28), color: colors.black31 },
  title: { fontSize: rpx(32), lineHeight: rpx(45), fontWeight: 'bold', color: colors.black31 },
  cover: { borderRadius: rpx(12) },
})
