import { Pressable, StyleSheet } from 'react-native'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { VideoCover, VisitCount } from './VideoCover'
import type { VideoItem } from './videoItem'

/** A row in the list of a collection's videos. */
export const CollectVideoCell = ({ data }: { data: Immutable<VideoItem> }) => (
  <Pressable style={styles.cell} onPress={() => page.go(data.get('link'))}>
    <VideoCover image={data.get('coverImage')} width={common.size.width - 30} scale={0.5} />
    <Text numberOfLines={1} style={styles.title}>
      {data.get('coverTitle')}
    </Text>
    <VisitCount count={data.get('visitNum')} />
  </Pressable>
)

const styles = StyleSheet.create({
  cell: { gap: 6, paddingHorizontal: 15, paddingVertical: 12, backgroundColor: '#fff' },
  title: { fontSize: 16, lineHeight: 22, color: colors.black31 },
})
