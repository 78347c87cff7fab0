import { Pressable, StyleSheet } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { ContentType } from '@/core/router/getPageType'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { ContentCellProps } from './contentItem'
import { RecipeCoverCard } from './RecipeCoverCard'

/** A list row for a collection of recipes, or for an entry of a collection. */
export function CollectionCell({ data, index }: ContentCellProps) {
  if (data.get('type') === ContentType.RECIPE) return <RecipeCoverCard data={data} index={index} />
  return (
    <Pressable style={styles.cell} onPress={() => page.go(data.get('link'))}>
      <ScaleImage image={data.get('coverImage')} width={rpx(690)} scale={0.5} style={styles.cover} />
      <Text numberOfLines={1} style={styles.title}>
        {data.get('coverTitle')}
      </Text>
      <Text numberOfLines={4} style={styles.summary}>
        {data.get('coverSummary')}
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  cell: { alignItems: 'center', padding: rpx(30), backgroundColor: '#fff' },
  cover: { borderRadius: rpx(12) },
  title: {
    marginTop: rpx(24),
    fontSize: rpx(32),
    lineHeight: rpx(45),
    textDecorationLine: 'underline',
    color: colors.black31,
  },
  summary: { marginTop: rpx(12), fontSize: rpx(26), lineHeight: rpx(40), textAlign: 'center', color: '#999' },
})
