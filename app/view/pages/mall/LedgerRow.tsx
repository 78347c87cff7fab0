import { StyleSheet, View } from 'react-native'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

interface LedgerRowProps {
  index: number
  description: string
  date: string
  /** Amount with its sign, e.g. "+20". */
  amount: string
  isAmountHighlighted: boolean
}

/** An entry in the history of the user's points or coins. */
export const LedgerRow = ({ index, description, date, amount, isAmountHighlighted }: LedgerRowProps) => (
  <View style={[styles.row, index > 0 && styles.line]}>
    <View style={styles.words}>
      <Text numberOfLines={1} style={styles.description}>
        {description}
      </Text>
      <Text style={styles.date}>{date}</Text>
    </View>
    <Text style={[styles.amount, isAmountHighlighted && styles.accented]}>{amount}</Text>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: rpx(117), marginHorizontal: rpx(30) },
  line: { borderTopWidth: 1 / common.pixelRatio, borderTopColor: colors.grayB },
  words: { flex: 1, marginRight: rpx(30) },
  description: { fontSize: rpx(30), lineHeight: rpx(42), color: colors.black31 },
  date: { marginTop: rpx(6), fontSize: rpx(24), color: '#999' },
  amount: { fontSize: rpx(32), color: colors.black31 },
  accented: { color: colors.accent },
})
