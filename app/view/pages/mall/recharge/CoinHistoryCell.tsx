import { StyleSheet, View } from 'react-native'
import type { ListCellProps } from '@/components/ui/ListView'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { format, parseByFormat } from '@/core/util/dates'
import type { Immutable } from '@/core/util/immutable'
import type { CoinLedgerEntry } from '@/view/shared/rechargeModel'

const CREDIT = 1

/** What came into the account, or went out of it. */
export function CoinHistoryCell({ data: entry, index }: ListCellProps<Immutable<CoinLedgerEntry & { key: number }>>) {
  const isCredit = Number(entry.get('type')) === CREDIT
  const date = parseByFormat('yyyy-MM-dd hh:mm:ss', entry.get('createTime'))
  return (
    <View style={[styles.row, index > 0 && styles.line]}>
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.description}>
          {entry.get('description')}
        </Text>
        <Text style={styles.date}>{format(date, 'yyyy/MM/dd')}</Text>
      </View>
      <Text style={[styles.amount, isCredit && styles.credit]}>
        {isCredit ? '+' : '-'}
        {Number(entry.get('coin')).toFixed(2)}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginHorizontal: rpx(30), paddingVertical: rpx(30) },
  line: { borderTopWidth: 1 / common.pixelRatio, borderTopColor: colors.grayB },
  words: { flex: 1, marginRight: rpx(30) },
  description: { fontSize: rpx(30), lineHeight: rpx(42), color: colors.black31 },
  date: { marginTop: rpx(6), fontSize: rpx(24), color: '#999' },
  amount: { fontSize: rpx(32), color: colors.black31 },
  credit: { color: colors.accent },
})
