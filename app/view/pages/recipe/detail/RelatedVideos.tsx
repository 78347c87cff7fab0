import type { List } from 'immutable'
import { Pressable, StyleSheet } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'

interface RelatedVideosProps {
  itemsData: List<Immutable<{ key: RowKey; image: string; title: string; link: string }>>
}

/** Videos about the recipe's category. */
export const RelatedVideos = ({ itemsData }: RelatedVideosProps) =>
  itemsData.map((video, index) => (
    <Pressable
      key={video.get('key')}
      style={[styles.row, index > 0 && styles.ruled]}
      onPress={() => page.go(video.get('link'))}
    >
      <ScaleImage image={video.get('image')} width={rpx(260)} scale={160 / 260} style={styles.picture} />
      <Text numberOfLines={2} style={styles.title}>
        {video.get('title')}
      </Text>
    </Pressable>
  ))

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginTop: rpx(24), marginHorizontal: rpx(30) },
  ruled: { paddingTop: rpx(24), borderTopWidth: 1 / common.pixelRatio, borderTopColor: colors.grayB },
  picture: { borderRadius: rpx(12) },
  title: { flex: 1, marginLeft: rpx(24), fontSize: rpx(30), lineHeight: rpx(44), color: colors.black31 },
})
