import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { formatMulboPrice } from '../formatMulboPrice'
import type { PointShopCategoryItem } from './mallTypes'

/** Highest price that is shown in full: 10,000 is "10000" here, but "1万" in other parts of the mall. */
const HIGHEST_UNSHORTENED_PRICE = 10_000

interface MallGoodsTileProps {
  data: Immutable<PointShopCategoryItem>
  style: StyleProp<ViewStyle>
}

export const MallGoodsTile = ({ data, style }: MallGoodsTileProps) => (
  <TouchableOpacity style={[styles.tile, style]} onPress={() => page.go(data.get('link'))}>
    <ScaleImage image={data.get('image')} width={TILE_WIDTH} scale={1} style={styles.picture} />
    <Text numberOfLines={1} style={styles.title}>
      {data.get('title')}
    </Text>
    <View style={styles.line}>
      <Text style={styles.price}>{formatMulboPrice(data.get('point'), HIGHEST_UNSHORTENED_PRICE)}</Text>
      <Text style={styles.stock}>{data.get('quantity') ? `剩${data.get('quantity')}件` : '已兑完'}</Text>
    </View>
  </TouchableOpacity>
)

const TILE_WIDTH = rpx(335)

const styles = StyleSheet.create({
  tile: { width: TILE_WIDTH, marginTop: rpx(20), marginBottom: rpx(10) },
  picture: { borderRadius: rpx(8) },
  title: { marginTop: rpx(14), fontSize: rpx(28), lineHeight: rpx(40), color: colors.black31 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: rpx(4) },
  price: { flexShrink: 1, fontSize: rpx(28), lineHeight: rpx(40), color: colors.accent },
  stock: { flexShrink: 0, fontSize: rpx(24), color: '#999' },
})
