import { Pressable, StyleSheet, View } from 'react-native'
import type { ListCellProps } from '@/components/ui/ListView'
import { RoundImage } from '@/components/ui/RoundImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { GroupBuyClient } from './groupbuyTypes'

export const GroupbuyClientCell = ({ data: client }: ListCellProps<Immutable<GroupBuyClient & { key: number }>>) => (
  <View style={styles.row}>
    <Pressable accessibilityLabel={client.get('name')} onPress={() => page.go(`/client/${client.get('clientId')}`)}>
      <RoundImage image={client.get('image')} width={32} />
    </Pressable>
    <Text numberOfLines={1} style={styles.name}>
      {client.get('name')}
    </Text>
    <Text style={styles.time}>{client.get('createTime')}</Text>
  </View>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 10,
    paddingHorizontal: 15,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.grayB,
    backgroundColor: '#fff',
  },
  name: { flex: 1, marginHorizontal: 10, fontSize: 14, color: common.color.defaultFontColor },
  time: { fontSize: 12, color: '#999' },
})
