import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { FilledButton } from '@/components/ui/FilledButton'
import { SignedImage } from '@/core/image/SignedImage'
import type { OverlayProps } from '@/core/overlay/Dialog'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { createDimmedOverlayStyle } from '@/core/style/createDimmedOverlayStyle'
import { images } from '@/core/style/images'
import { pictures } from '@/core/style/pictures'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { useOneAtATime } from '@/core/util/oneAtATime'
import { AddressLines } from '../AddressLines'
import { getAddressIfComplete, type PointShopItem } from './itemTypes'

interface ExchangeConfirmProps extends OverlayProps {
  goods: Immutable<PointShopItem>
  exchange(): Promise<void>
}

/** Asks the user to confirm the price and the delivery address. */
export function ExchangeConfirm({ goods, exchange, _viewNode }: ExchangeConfirmProps) {
  const [confirm, isExchanging] = useOneAtATime(exchange)
  return (
    <View style={styles.layer}>
      <View style={styles.box}>
        <Text style={styles.title}>确认兑换</Text>
        <Section title="收件人信息">
          <AddressLines {...getAddressIfComplete(goods)} />
        </Section>
        <Section title="所需Mulbo">
          <SignedImage source={images.new.rewardActive} style={styles.coin} />
          <Text style={styles.price}>{goods.get('item').get('point')}Mulbo</Text>
        </Section>
        <View style={styles.buttons}>
          <FilledButton
            title="取消"
            style={[styles.button, styles.cancel]}
            textStyle={styles.cancelTitle}
            onPress={isExchanging ? undefined : () => page.hideView(_viewNode)}
          />
          <FilledButton title="确定" style={[styles.button, styles.confirm]} isBusy={isExchanging} onPress={confirm} />
        </View>
      </View>
    </View>
  )
}

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Text style={styles.heading}>{title}</Text>
    <View style={styles.row}>{children}</View>
    <SignedImage source={pictures.taskAwardIcon} style={styles.ornament} />
  </View>
)

const ORNAMENT_SIZE = rpx(54)

const styles = StyleSheet.create({
  layer: createDimmedOverlayStyle(0.5),
  box: { width: rpx(520), padding: rpx(30), borderRadius: rpx(12), backgroundColor: '#fff' },
  title: { textAlign: 'center', fontSize: rpx(34), fontWeight: 'bold', color: colors.black31 },
  section: { marginTop: rpx(30) },
  heading: { marginBottom: rpx(12), fontSize: rpx(26), color: '#999' },
  row: { flexDirection: 'row', alignItems: 'center' },
  ornament: {
    position: 'absolute',
    top: -rpx(8),
    right: 0,
    width: ORNAMENT_SIZE,
    height: ORNAMENT_SIZE,
    tintColor: '#ffe0d6',
  },
  coin: { width: rpx(36), height: rpx(36), marginRight: rpx(10) },
  price: { fontSize: rpx(32), fontWeight: 'bold', color: colors.accent },
  buttons: { flexDirection: 'row', gap: rpx(20), marginTop: rpx(40) },
  button: { flex: 1, marginTop: 0, marginHorizontal: 0 },
  cancel: { backgroundColor: colors.grayA },
  cancelTitle: { color: colors.blackA },
  confirm: { backgroundColor: colors.accent },
})
