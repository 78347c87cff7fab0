import { StyleSheet, View } from 'react-native'
import { LoadingOrError } from '@/components/ui/Loading'
import { LongList } from '@/components/ui/LongList'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { leaderboards } from './leaderboards'
import { RankCell } from './RankCell'
import type { RankController } from './RankController'
import { RankHeader } from './RankHeader'

export function RankView({ board, period, entries, loading, action }: PageProps<RankController>) {
  return (
    <>
      <NavBar left={{ type: 'back' }} style={styles.bar} />
      <LongList
        data={{ data: entries?.toArray() ?? [] }}
        keyExtractor={(entry) => entry.get('key')}
        contentContainerStyle={styles.content}
        renderHeader={() => (
          <RankHeader
            boardIndex={board}
            period={period}
            selectBoard={(index) => action('selectBoard', index)}
            selectPeriod={(index) => action('selectPeriod', index)}
          />
        )}
        renderItem={({ item, index }) => (
          <RankCell
            data={item}
            rank={index + 1}
            board={leaderboards[board]}
            follow={() => action('follow', item.get('key'))}
          />
        )}
        renderEmpty={() => (
          <View style={styles.empty}>
            {entries ? <Text style={styles.nothing}>暂无内容</Text> : <LoadingOrError {...loading} />}
          </View>
        )}
        renderFooter={() => <View style={styles.end} />}
      />
    </>
  )
}

const CORNER_RADIUS = rpx(20)

const styles = StyleSheet.create({
  bar: { backgroundColor: common.color.backgroundColor },
  content: { alignSelf: 'center', width: rpx(690), paddingBottom: rpx(30) },
  empty: { height: rpx(750), justifyContent: 'center', backgroundColor: '#fff' },
  nothing: { textAlign: 'center', fontSize: rpx(26), color: '#999' },
  end: {
    height: CORNER_RADIUS,
    borderBottomLeftRadius: CORNER_RADIUS,
    borderBottomRightRadius: CORNER_RADIUS,
    backgroundColor: '#fff',
  },
})
