import { StyleSheet, TouchableOpacity, View } from 'react-native'
import type { DeliveryAddress } from '@/components/ui/AddressForm'
import { SignedImage } from '@/core/image/SignedImage'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { AddressLines } from '../AddressLines'
import { AddressRibbon } from '../AddressRibbon'

interface AddressButtonProps {
  /** Undefined if any part of the address is missing. */
  address?: DeliveryAddress
  onPress(): void
}

export const AddressButton = ({ address, onPress }: AddressButtonProps) => (
  <TouchableOpacity accessibilityRole="button" style={styles.button} onPress={onPress}>
    <View style={styles.row}>
      {address ? <AddressLines {...address} /> : <Text style={styles.prompt}>填写收货地址</Text>}
      <SignedImage source={images.client.accessory} style={styles.arrow} />
    </View>
    <AddressRibbon />
  </TouchableOpacity>
)

const styles = StyleSheet.create({
  button: { marginTop: rpx(20), backgroundColor: '#fff' },
  row: { flexDirection: 'row', alignItems: 'center', padding: rpx(30) },
  prompt: { flex: 1, fontSize: rpx(28), lineHeight: rpx(60), color: '#999' },
  arrow: { width: 13, height: 13, marginLeft: rpx(20), tintColor: common.color.grayTabbarColor },
})
