import { ScrollView, StyleSheet, View } from 'react-native'
import { AddressForm } from '@/components/ui/AddressForm'
import { BottomButton } from '@/components/ui/BottomButton'
import { NavBar } from '@/components/ui/NavBar'
import { Views } from '@/core/framework/Views'
import { SecondTapShield } from '@/core/overlay/SecondTapShield'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { message } from '@/core/util/message'
import { AddressButton } from './AddressButton'
import { GoodsSection } from './GoodsSection'
import { addressOf } from './itemTypes'
import type { MallItemController } from './MallItemController'

export const MallItemView = Views.createClass<MallItemController>()({
  getInitialState: () => ({ isEditingAddress: false }),

  /** What the button at the foot offers. */
  getOffer() {
    const { data, isExchanging } = this.props
    const item = data.get('item')
    if (!item.get('quantity')) return { title: '已兑完', style: styles.pale }
    if (item.get('point') > (data.get('trueTotalPoint') ?? 0)) {
      return { title: 'Mulbo不足，去赚Mulbo', onPress: () => void page.go('/signinWheel') }
    }
    const start = () => (addressOf(data) ? this.action('offerExchange') : message('请填写收货地址'))
    return { title: '马上兑换', isBusy: isExchanging, onPress: start }
  },

  render() {
    const { data } = this.props
    const { isEditingAddress } = this.state
    return (
      <View style={styles.page}>
        <NavBar title="Mulbo商城" left={{ type: 'back' }} />
        <ScrollView>
          <GoodsSection item={data.get('item')} />
          <AddressButton address={addressOf(data)} onPress={() => this.setState({ isEditingAddress: true })} />
        </ScrollView>
        <BottomButton {...this.getOffer()} />
        {isEditingAddress && (
          <AddressForm
            {...data.get('address')?.toJS()}
            confirm={(changed) => this.action('setAddress', changed)}
            back={() => this.setState({ isEditingAddress: false })}
          />
        )}
        <SecondTapShield key={String(isEditingAddress)} />
      </View>
    )
  },
})

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: common.color.backgroundColor },
  pale: { backgroundColor: '#c8c8c8' },
})
