import { StyleSheet, View } from 'react-native'
import type { DeliveryAddress } from '@/components/ui/AddressForm'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

export const AddressLines = ({ receiver = '', phone = '', address = '' }: Partial<DeliveryAddress>) => (
  <View style={styles.lines}>
    <Text style={styles.receiver}>{`${receiver}  ${phone}`}</Text>
    <Text style={styles.address}>{address}</Text>
  </View>
)

const styles = StyleSheet.create({
  lines: { flex: 1 },
  receiver: { fontSize: rpx(30), lineHeight: rpx(42), color: colors.black31 },
  address: { marginTop: rpx(6), fontSize: rpx(26), lineHeight: rpx(38), color: '#777' },
})
