import { Pressable, StyleSheet, View } from 'react-native'
import type { ListCellProps } from '@/components/ui/ListView'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { format, parseServerTime } from '@/core/util/dates'
import { getServerTime } from '@/core/util/serverTime'
import type { ActivityItem } from './allActivityModel'

const YEAR_MS = 31_536_000_000

export function ActivityCell({ data }: ListCellProps<ActivityItem>) {
  const end = parseServerTime(data.get('activityEndTime'))
  const timeSinceEnd = getServerTime() - end.getTime()
  return (
    <Pressable style={styles.card} onPress={() => page.go(data.get('link'))}>
      <ScaleImage image={data.get('coverImage')} width={rpx(690)} scale={0.5} style={styles.cover} />
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.title}>
          {timeSinceEnd > 0 ? '[结束]' : <Text style={styles.new}>[最新]</Text>}
          {data.get('coverTitle')}
        </Text>
        <Text style={styles.date}>{format(end, timeSinceEnd < YEAR_MS ? 'MM-dd' : 'yyyy-MM-dd')}截止</Text>
      </View>
      <Text numberOfLines={2} style={styles.summary}>
        {data.get('coverSummary')}
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  card: { marginBottom: rpx(20), padding: rpx(30), backgroundColor: '#fff' },
  cover: { borderRadius: rpx(8) },
  line: { flexDirection: 'row', alignItems: 'center', marginTop: rpx(20), gap: rpx(20) },
  title: { flex: 1, fontSize: rpx(32), fontWeight: 'bold' },
  new: { color: colors.orangeA },
  date: { fontSize: rpx(22), color: '#999' },
  summary: { marginTop: rpx(10), fontSize: rpx(26), lineHeight: rpx(38), color: '#999' },
})
