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

interface Article {
  link: string
  title: string
  image?: string
  coverImage?: string
}

interface ArticleCellProps<Row> {
  data: Row
  index: number
  /** Called when the row is pressed, instead of opening the article's link. */
  action?(article: Row): void
  /** Shows the picture in landscape format, e.g. for a video. By default it's a smaller square. */
  isWide?: boolean
}

/** A list row for an article, or for a video in the guide for beginners. */
export function ArticleCell<Row extends Immutable<Article>>({ data, index, action, isWide }: ArticleCellProps<Row>) {
  const image = data.get('image') || data.get('coverImage')
  // For articles without a picture, the server sends a placeholder that is 1 pixel high.
  const hasPicture = image && getSizeFromUri(image)?.height !== 1
  return (
    <Pressable
      style={[styles.row, index > 0 && styles.line]}
      onPress={() => (action ? action(data) : page.go(data.get('link')))}
    >
      <ScaleImage
        image={hasPicture ? image : settings.articleImage}
        width={rpx(isWide ? 260 : 120)}
        scale={isWide ? 160 / 260 : 1}
        style={styles.picture}
      />
      <Text numberOfLines={2} style={[styles.title, isWide && styles.light]}>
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
  light: { fontWeight: 'normal' },
})
