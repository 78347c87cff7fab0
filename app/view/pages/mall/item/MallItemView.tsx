import { ScrollView, StyleSheet, View } from 'react-native'
import { AddressForm, type DeliveryAddress } from '@/components/ui/AddressForm'
import { BottomButton } from '@/components/ui/BottomButton'
import { NavBar } from '@/components/ui/NavBar'
import { Views } from '@/core/framework/Views'
import { BackHandlerContainer } from '@/core/overlay/BackHandlerContainer'
import { SecondTapShield } from '@/core/overlay/SecondTapShield'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import type { Immutable } from '@/core/util/immutable'
import { message } from '@/core/util/message'
import { AddressButton } from './AddressButton'
import { ExchangeConfirm } from './ExchangeConfirm'
import { GoodsSection } from './GoodsSection'
import type { PointShopItem } from './itemTypes'
import type { MallItemController } from './MallItemController'

export const MallItemView = Views.createClass<MallItemController>()({
  /** What lies over the page. */
  getInitialState: () => ({ panel: undefined as 'address' | 'confirm' | undefined }),

  /** What the button at the foot offers. */
  getOffer(item: Immutable<PointShopItem['item']>, address?: DeliveryAddress) {
    const { data, isExchanging } = this.props
    if (!item.get('quantity')) return { title: '已兑完', style: styles.pale }
    if (item.get('point') > (data.get('trueTotalPoint') ?? 0)) {
      return { title: 'Mulbo不足，去赚Mulbo', onPress: () => void page.go('/signinWheel') }
    }
    const start = () => (address ? this.setState({ panel: 'confirm' }) : message('请填写收货地址'))
    return { title: '马上兑换', isBusy: isExchanging, onPress: start }
  },

  renderPanel(item: Immutable<PointShopItem['item']>, address?: DeliveryAddress) {
    const { panel } = this.state
    // While the user has to log in again there is nobody to send the goods to.
    if (!panel || (panel === 'confirm' && !address)) return null
    // What ends late closes its own panel only.
    const close = () => this.setState((state) => (state.panel === panel ? { panel: undefined } : {}))
    const exchange = async () => {
      if (await this.action('exchange')) close()
    }
    return panel === 'confirm' && address ? (
      <BackHandlerContainer onBack={close}>
        <ExchangeConfirm address={address} point={item.get('point')} confirm={exchange} cancel={close} />
      </BackHandlerContainer>
    ) : (
      <AddressForm
        {...this.props.data.get('address')?.toJS()}
        confirm={(changed) => this.action('setAddress', changed)}
        back={close}
      />
    )
  },

  render() {
    const { data } = this.props
    const item = data.get('item')
    const { receiver, phone, address: street }: Partial<DeliveryAddress> = data.get('address')?.toJS() ?? {}
    const address = receiver && phone && street ? { receiver, phone, address: street } : undefined
    return (
      <View style={styles.page}>
        <NavBar title="Mulbo商城" left={{ type: 'back' }} />
        <ScrollView>
          <GoodsSection item={item} />
          <AddressButton address={address} onPress={() => this.setState({ panel: 'address' })} />
        </ScrollView>
        <BottomButton {...this.getOffer(item, address)} />
        {this.renderPanel(item, address)}
        <SecondTapShield key={this.state.panel} />
      </View>
    )
  },
})

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: common.color.backgroundColor },
  pale: { backgroundColor: '#c8c8c8' },
})
