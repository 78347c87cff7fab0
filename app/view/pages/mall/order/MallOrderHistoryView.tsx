import { StyleSheet } from 'react-native'
import { getListProps, ListView } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { MallOrderCell } from './MallOrderCell'
import type { MallOrderHistoryController } from './MallOrderHistoryController'

export function MallOrderHistoryView({ data }: PageProps<MallOrderHistoryController>) {
  return (
    <>
      <NavBar title="兑换记录" left={{ type: 'back' }} />
      <ListView
        {...getListProps(data)}
        style={styles.list}
        cell={MallOrderCell}
        renderEmpty={() => <Text style={styles.empty}>暂时没有兑换记录</Text>}
      />
    </>
  )
}

const styles = StyleSheet.create({
  list: { backgroundColor: '#fff' },
  empty: { marginTop: rpx(120), textAlign: 'center', fontSize: rpx(28), color: '#999' },
})
