import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { BottomButton } from '@/components/ui/BottomButton'
import { NavBar } from '@/components/ui/NavBar'
import { PageScrollView } from '@/components/ui/PageScrollView'
import type { PageProps } from '@/core/framework/Views'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { AddressLines } from '../AddressLines'
import { AddressRibbon } from '../AddressRibbon'
import { formatMulboPrice } from '../formatMulboPrice'
import type { MallOrderController } from './MallOrderController'
import { orderStateDisplays } from './orderTypes'

export function MallOrderView({ data: order, fromItem }: PageProps<MallOrderController>) {
  const state = orderStateDisplays[order.get('state') ?? 0]
  const picture = order.get('pointShopItemImage')
  return (
    <View style={styles.page}>
      <NavBar title="订单" left={{ type: 'back' }} />
      <PageScrollView>
        <View style={styles.state}>
          {state && <SignedImage source={state.icon} style={styles.icon} />}
          <Text style={styles.stateText}>{state?.text(order.get('remark') ?? '')}</Text>
        </View>
        <View style={styles.address}>
          <AddressLines receiver={order.get('consignee')} phone={order.get('phone')} address={order.get('address')} />
        </View>
        <AddressRibbon />
        <View style={styles.goods}>
          {picture && <ScaleImage image={picture} width={rpx(130)} scale={1} style={styles.picture} />}
          <Text numberOfLines={2} style={styles.title}>
            {order.get('pointShopItemTitle')}
          </Text>
        </View>
        <View style={styles.lines}>
          <LabeledLine label="支付Mulbo：">
            <Text style={styles.price}>{formatMulboPrice(order.get('point') ?? 0)}</Text>
          </LabeledLine>
          <LabeledLine label="订单编号：">{order.get('pointShopOrderId')}</LabeledLine>
          <LabeledLine label="下单时间：">{order.get('createTime')}</LabeledLine>
        </View>
      </PageScrollView>
      {fromItem && <BottomButton title="确定" onPress={() => void page.navigate('/mall')} />}
    </View>
  )
}

const LabeledLine = ({ label, children }: { label: string; children: ReactNode }) => (
  <Text style={styles.line}>
    <Text style={styles.label}>{label}</Text>
    {children}
  </Text>
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: common.color.backgroundColor },
  state: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: rpx(110),
    paddingVertical: rpx(15),
    backgroundColor: '#fff',
  },
  icon: { width: rpx(54), height: rpx(54), marginRight: rpx(16), tintColor: colors.accent },
  stateText: { maxWidth: rpx(500), fontSize: rpx(28), lineHeight: rpx(40), color: colors.black31 },
  address: { flexDirection: 'row', padding: rpx(30), paddingTop: 0, backgroundColor: '#fff' },
  goods: { flexDirection: 'row', marginTop: rpx(20), padding: rpx(30), backgroundColor: '#fff' },
  picture: { marginRight: rpx(20), borderRadius: rpx(8) },
  title: { flex: 1, fontSize: rpx(30), lineHeight: rpx(44), fontWeight: 'bold', color: colors.black31 },
  lines: { padding: rpx(30), paddingTop: 0, backgroundColor: '#fff' },
  line: { fontSize: rpx(28), lineHeight: rpx(52), color: colors.black31 },
  label: { color: '#999' },
  price: { color: colors.accent },
})
