import { StyleSheet, View } from 'react-native'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { GroupBuy } from './groupbuyTypes'

/** Shows how many members have joined the group buy, and how many are required. */
export const MemberCount = ({ data }: { data: Immutable<Partial<GroupBuy>> }) => (
  <View style={styles.box}>
    <Text style={styles.label}>
      报名人数/<Text style={styles.small}>成团要求</Text>
    </Text>
    <Text style={styles.count}>
      {data.get('groupNum') || '--'}/<Text style={styles.amount}>{data.get('amount')}</Text>
    </Text>
  </View>
)

const styles = StyleSheet.create({
  box: { alignItems: 'center' },
  label: { fontSize: 14, color: common.color.defaultFontColor },
  small: { fontSize: 11 },
  count: { marginTop: 4, fontSize: 22, fontWeight: 'bold', color: common.color.themeColor },
  amount: { fontSize: 16, color: common.color.defaultFontColor },
})
