import { StyleSheet, View } from 'react-native'
import { DecoratedTitle } from '@/components/ui/DecoratedTitle'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { RoundImage } from '@/components/ui/RoundImage'
import type { PageProps } from '@/core/framework/Views'
import { ScaleImage } from '@/core/image/ScaleImage'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { AccentText } from '../AccentText'
import { getCheckInPictureUrl } from '../getCheckInPictureUrl'
import { ClientTaskCell } from './ClientTaskCell'
import type { SigninAssignController } from './SigninAssignController'
import type { TaskSummary } from './taskTypes'

export function SigninAssignView({ medalsData, clientTasks, action }: PageProps<SigninAssignController>) {
  const hasNoTasks = clientTasks.get('data').isEmpty() && !clientTasks.get('hasMore')
  return (
    <View style={styles.page}>
      <NavBar title="我的任务" left={{ type: 'back' }} />
      <ListView
        {...getListProps(clientTasks)}
        cell={ClientTaskCell}
        action={action}
        renderHeader={medalsData.get('client') && (() => <Summary data={medalsData} hasNoTasks={hasNoTasks} />)}
        renderSeparator={Separator}
      />
    </View>
  )
}

const Summary = ({ data, hasNoTasks }: { data: Immutable<TaskSummary>; hasNoTasks: boolean }) => (
  <View style={styles.header}>
    <View style={styles.disc}>
      <RoundImage image={data.get('client')?.get('image')} width={rpx(114)} />
    </View>
    <Text style={styles.count}>
      你已完成了<AccentText>{data.get('taskCount')}</AccentText>个任务
    </Text>
    <Text style={styles.rate}>
      超越了<AccentText>{data.get('taskCountRate')}</AccentText>的Tovli
    </Text>
    <DecoratedTitle title="今日任务" />
    {hasNoTasks && (
      <>
        <ScaleImage image={getCheckInPictureUrl('noTask', 161, 234)} width={rpx(161)} style={styles.picture} />
        <Text style={styles.rate}>还没任务，赶紧抽奖领取吧～</Text>
      </>
    )}
  </View>
)

const Separator = () => <View style={styles.separator} />

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  header: { alignItems: 'center', paddingTop: rpx(40) },
  disc: {
    width: rpx(120),
    height: rpx(120),
    borderRadius: rpx(60),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.grayA,
  },
  count: { marginTop: rpx(20), fontSize: rpx(32), fontWeight: 'bold', color: colors.black31 },
  rate: { marginTop: rpx(10), marginBottom: rpx(20), fontSize: rpx(26), color: '#999' },
  picture: { backgroundColor: 'transparent' },
  separator: { height: StyleSheet.hairlineWidth, marginLeft: rpx(30), backgroundColor: colors.grayB },
})
