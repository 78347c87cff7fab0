import { StyleSheet, View } from 'react-native'
import { EmptyList } from '@/components/ui/EmptyList'
import { getListProps, type ListCellProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { getInterval } from '@/core/util/dates'
import { LiveLessonRow } from './LiveLessonRow'
import type { LiveMessageController } from './LiveMessageController'
import type { LessonMessageRow } from './liveNotices'

export function LiveMessageView({ messageData }: PageProps<LiveMessageController>) {
  return (
    <>
      <NavBar title="消息" left={{ type: 'back' }} />
      <ListView
        {...getListProps(messageData)}
        cell={LiveLetterCell}
        renderEmpty={() => <EmptyList text="还没有更多内容哟～" />}
      />
    </>
  )
}

const LiveLetterCell = ({ data }: ListCellProps<LessonMessageRow>) => (
  <>
    <Text style={styles.time}>{getInterval(data.get('createTime'))}</Text>
    <LiveLessonRow data={data}>
      <View style={styles.line}>
        <Text style={styles.badge}>开始时间</Text>
        <Text style={styles.begin}>{data.get('beginTime')?.slice(0, 'yyyy-MM-dd hh:mm'.length)}</Text>
      </View>
    </LiveLessonRow>
  </>
)

const styles = StyleSheet.create({
  time: { paddingVertical: 10, fontSize: 12, color: '#999', textAlign: 'center' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  badge: {
    paddingHorizontal: 5,
    borderRadius: 3,
    fontSize: 11,
    lineHeight: 18,
    color: '#fff',
    backgroundColor: common.color.blueColor,
    overflow: 'hidden',
  },
  begin: { fontSize: 11, color: '#999' },
})
