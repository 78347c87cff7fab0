import { StyleSheet, TouchableOpacity, View } from 'react-native'
import type { ListCellProps } from '@/components/ui/ListView'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { OrderRow } from './MallOrderHistoryModel'
import { orderStateDisplays } from './orderTypes'

export function MallOrderCell({ data: order }: ListCellProps<Immutable<OrderRow>>) {
  const state = orderStateDisplays[order.get('state')]
  return (
    <TouchableOpacity
      style={styles.row}
      onPress={() => page.go(`/mall/order?contentId=${order.get('pointShopOrderId')}`)}
    >
      <ScaleImage image={order.get('image')} width={rpx(200)} scale={1} style={styles.picture} />
      <View style={styles.words}>
        <Text numberOfLines={2} style={styles.title}>
          {order.get('title')}
        </Text>
        <Text style={styles.state}>{state?.label}</Text>
        <Text style={styles.detail}>{state?.detail(order.get('remark') ?? '')}</Text>
      </View>
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', margin: rpx(30), marginBottom: 0 },
  picture: { borderRadius: rpx(8) },
  words: { flex: 1, marginLeft: rpx(24) },
  title: { fontSize: rpx(30), lineHeight: rpx(44), fontWeight: 'bold', color: colors.black31 },
  state: { marginTop: rpx(14), fontSize: rpx(28), color: colors.accent },
  detail: { marginTop: rpx(8), fontSize: rpx(24), lineHeight: rpx(34), color: '#999' },
})
