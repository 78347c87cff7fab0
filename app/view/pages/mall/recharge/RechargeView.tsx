import { StyleSheet, View } from 'react-native'
import { getListProps, ListView } from '@/components/ui/ListView'
import { LoadMoreFooter } from '@/components/ui/LoadMoreFooter'
import { NavBar } from '@/components/ui/NavBar'
import { SectionTitle } from '@/components/ui/SectionTitle'
import type { PageProps } from '@/core/framework/Views'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { CoinHistoryCell } from './CoinHistoryCell'
import type { RechargeController } from './RechargeController'

export function RechargeView({ historyData, totalCoins, loading }: PageProps<RechargeController>) {
  const isEmpty = historyData.get('data').isEmpty() && !historyData.get('hasMore')
  return (
    <>
      <NavBar title="我的账户" left={{ type: 'back' }} />
      <ListView
        {...getListProps(historyData)}
        style={styles.list}
        cell={CoinHistoryCell}
        onTop={undefined}
        renderHeader={() => (
          <View>
            <Text style={styles.balance}>
              {totalCoins ?? '--'}
              <Text style={styles.currency}> Vondi</Text>
            </Text>
            {loading.hasFailed && <LoadMoreFooter hasMore style={styles.retry} onRetry={loading.onRetry} />}
            <SectionTitle title="充值记录" />
            {isEmpty && <Text style={styles.empty}>暂无任何交易记录</Text>}
          </View>
        )}
      />
    </>
  )
}

const styles = StyleSheet.create({
  list: { backgroundColor: '#fff' },
  balance: {
    marginVertical: rpx(60),
    textAlign: 'center',
    fontSize: rpx(70),
    fontWeight: 'bold',
    color: colors.black31,
  },
  /** Cancels the bottom margin of `balance`. */
  retry: { marginTop: rpx(-60) },
  currency: { fontSize: rpx(36) },
  empty: { marginVertical: rpx(120), textAlign: 'center', fontSize: rpx(28), color: '#999' },
})
