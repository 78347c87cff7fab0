import { StyleSheet } from 'react-native'
import { EducationOwnerTypeEnum } from '@/components/content/educationCodes'
import { EmptyList } from '@/components/ui/EmptyList'
import { getListProps, type ListCellProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { Text } from '@/core/style/Text'
import { formatYuan } from '../LessonFee'
import { PendingPaymentNotice } from '../PendingPaymentNotice'
import type { LiveHistoryController } from './LiveHistoryController'
import { LiveLessonRow } from './LiveLessonRow'
import type { OrderRow } from './liveNotices'

export function LiveHistoryView({ recordData }: PageProps<LiveHistoryController>) {
  return (
    <>
      <NavBar title="购买记录" left={{ type: 'back' }} />
      <PendingPaymentNotice ownerType={EducationOwnerTypeEnum.APP} />
      <ListView
        {...getListProps(recordData)}
        cell={LiveOrderCell}
        renderEmpty={() => <EmptyList text="还没有更多内容哟～" />}
      />
    </>
  )
}

const LiveOrderCell = ({ data }: ListCellProps<OrderRow>) => (
  <LiveLessonRow data={data}>
    <Text style={styles.paid}>
      实付：<Text style={styles.price}>{formatYuan(data.get('price'))}</Text>
    </Text>
    {/* Orders don't include the time of payment, so show when the lesson starts. */}
    {data.get('beginTime') ? (
      <Text style={styles.time}>开始时间：{data.get('beginTime').slice(0, 'yyyy-MM-dd hh:mm'.length)}</Text>
    ) : null}
  </LiveLessonRow>
)

const styles = StyleSheet.create({
  paid: { fontSize: 11, textAlign: 'right' },
  price: { fontSize: 16 },
  time: { fontSize: 11, textAlign: 'right', color: '#999' },
})
