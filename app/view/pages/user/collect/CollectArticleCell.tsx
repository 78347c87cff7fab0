import { Pressable, StyleSheet } from 'react-native'
import { getSizeFromUri } from '@/core/image/imageUrl'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { settings } from '@/core/settings'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { CollectArticleRow } from './clientCollectModel'

interface CollectArticleCellProps {
  data: Immutable<CollectArticleRow>
  index: number
}

/** An article with a small picture. */
export function CollectArticleCell({ data, index }: CollectArticleCellProps) {
  const image = data.get('image')
  // The service gives articles without a picture one that is a single pixel high.
  const hasPicture = image && getSizeFromUri(image)?.height !== 1
  return (
    <Pressable style={[styles.row, index > 0 && styles.line]} onPress={() => page.go(data.get('link'))}>
      <ScaleImage
        image={hasPicture ? image : settings.articleImage}
        width={rpx(120)}
        scale={1}
        style={styles.picture}
      />
      <Text numberOfLines={2} style={styles.title}>
        {data.get('title')}
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rpx(24),
    marginHorizontal: rpx(30),
    paddingVertical: rpx(30),
  },
  line: { borderTopWidth: 1 / common.pixelRatio, borderColor: colors.grayB },
  picture: { borderRadius: rpx(8) },
  title: { flex: 1, fontSize: rpx(30), lineHeight: rpx(44), fontWeight: 'bold', color: colors.black31 },
})
