import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { PromotedItem } from './promotedItem'

interface PromotedPricesProps {
  item: Immutable<Partial<PromotedItem>>
  labels: { price: string; originPrice: string }
  style?: StyleProp<ViewStyle>
}

export const PromotedPrices = ({ item, labels, style }: PromotedPricesProps) => (
  <View style={style}>
    <Text style={styles.line}>
      {labels.price}
      <Text style={styles.price}>￥{item.get('payPrice')}</Text>
    </Text>
    <Text style={[styles.line, styles.grey]}>
      {labels.originPrice}
      <Text style={styles.struck}>￥{item.get('originPrice')}</Text>
    </Text>
  </View>
)

const styles = StyleSheet.create({
  line: { marginTop: rpx(12), fontSize: rpx(28), lineHeight: rpx(44), color: common.color.defaultFontColor },
  price: { fontSize: rpx(36), fontWeight: 'bold', color: common.color.themeColor },
  grey: { marginTop: 0, fontSize: rpx(26), color: '#999' },
  struck: { textDecorationLine: 'line-through' },
})
