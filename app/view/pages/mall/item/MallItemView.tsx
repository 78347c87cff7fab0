import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { AddressForm } from '@/components/ui/AddressForm'
import { BottomButton } from '@/components/ui/BottomButton'
import { NavBar } from '@/components/ui/NavBar'
import type { PageProps } from '@/core/framework/Views'
import { SecondTapShield } from '@/core/overlay/SecondTapShield'
import { page } from '@/core/page/page'
import { useCurrentUserId } from '@/core/session/useCurrentUserId'
import { common } from '@/core/style/common'
import type { Immutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { AddressButton } from './AddressButton'
import { GoodsSection } from './GoodsSection'
import { getAddressIfComplete, type PointShopItem } from './itemTypes'
import type { MallItemController } from './MallItemController'

export function MallItemView({ data, isExchanging, action }: PageProps<MallItemController>) {
  const [isEditingAddress, setEditingAddress] = useState(false)
  const address = getAddressIfComplete(data)
  return (
    <View style={styles.page}>
      <NavBar title="Mulbo商城" left={{ type: 'back' }} />
      <ScrollView>
        <GoodsSection item={data.get('item')} />
        <AddressButton address={address} onPress={() => setEditingAddress(true)} />
      </ScrollView>
      <ExchangeButton
        goods={data}
        isBusy={isExchanging}
        onPress={() => (address ? action('offerExchange') : message('请填写收货地址'))}
      />
      {isEditingAddress && (
        <AddressForm
          {...data.get('address')?.toJS()}
          confirm={(changed) => action('setAddress', changed)}
          back={() => setEditingAddress(false)}
        />
      )}
      <SecondTapShield key={String(isEditingAddress)} />
    </View>
  )
}

interface ExchangeButtonProps {
  goods: Immutable<PointShopItem>
  isBusy: boolean
  onPress(): void
}

/** Lets the user order the item, or shows why they can't: it's sold out, or they don't have enough Mulbo. */
function ExchangeButton({ goods, ...button }: ExchangeButtonProps) {
  const isGuest = !useCurrentUserId()
  const item = goods.get('item')
  if (!item.get('quantity')) return <BottomButton title="已兑完" style={styles.pale} />
  // The balance of guests is unknown, so ask them to log in first.
  if (isGuest) return <BottomButton title="马上兑换" onPress={() => void page.checkLogin()} />
  if (item.get('point') > (goods.get('trueTotalPoint') ?? 0)) {
    return <BottomButton title="Mulbo不足，去赚Mulbo" onPress={() => void page.go('/signinWheel')} />
  }
  return <BottomButton title="马上兑换" {...button} />
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: common.color.backgroundColor },
  pale: { backgroundColor: '#c8c8c8' },
})
