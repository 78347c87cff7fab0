import { StyleSheet, View } from 'react-native'
import { DecoratedTitle } from '@/components/ui/DecoratedTitle'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { CheckInStatus } from './CheckInStatus'
import { SignEntryTile } from './SignEntryTile'
import type { SigninWheelController } from './SigninWheelController'
import { TopTaskWinnerRow } from './TopTaskWinnerRow'
import { WheelSection } from './WheelSection'

export function SigninWheelView({ signData, todayTopTasks, isSigning, action }: PageProps<SigninWheelController>) {
  return (
    <View style={styles.page}>
      <NavBar title="每日签到" left={{ type: 'back' }} />
      <PageScrollView>
        <CheckInStatus
          signData={signData}
          isPaying={isSigning}
          onCheckIn={() => action('sign')}
          onPayMissedDay={() => action('offerPatch')}
        />
        <WheelSection signData={signData} action={action} />
        <View style={styles.tiles}>
          <SignEntryTile
            title="做任务"
            detail="转盘抽取"
            source={pictures.signTaskIcon}
            badge={signData.get('taskCount')}
            onPress={() => page.go('/signinAssign')}
          />
          <SignEntryTile
            title="排行榜"
            detail="TOP 20"
            source={pictures.signRankIcon}
            onPress={() => page.go('/rank?type=sign')}
          />
        </View>
        <DecoratedTitle title="今日大奖花落谁家" />
        {todayTopTasks?.map((winner, index) => (
          <TopTaskWinnerRow
            key={winner.get('key')}
            data={winner}
            index={index}
            lineHidden={index === todayTopTasks.size - 1}
          />
        ))}
        {todayTopTasks && <Text style={styles.end}>虚位已待，你的机会来了～</Text>}
      </PageScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: common.color.backgroundColor },
  tiles: { flexDirection: 'row', gap: rpx(30), margin: rpx(30) },
  end: { padding: rpx(40), fontSize: rpx(26), textAlign: 'center', color: '#999' },
})
