import { List } from 'immutable'
import { StyleSheet, View } from 'react-native'
import { Banner } from '@/components/content/Banner'
import { MenuCell } from '@/components/ui/MenuCell'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { formatMulboPrice } from '../formatMulboPrice'
import type { PointShopItem } from './itemTypes'

export const GoodsSection = ({ item }: { item: Immutable<PointShopItem['item']> }) => (
  <View style={styles.section}>
    <Banner itemsData={item.get('images') ?? List()} width={common.size.width} style={styles.pictures} />
    <View style={styles.line}>
      <Text style={styles.price}>{formatMulboPrice(item.get('point'))}</Text>
      <Text style={styles.tag}>所需Mulbo</Text>
    </View>
    <Text style={styles.title}>{item.get('title')}</Text>
    <MenuCell rightIcon title="查看商品详情" onPress={() => page.go(item.get('link'))} />
  </View>
)

const styles = StyleSheet.create({
  section: { backgroundColor: '#fff' },
  pictures: { marginTop: 0 },
  line: { flexDirection: 'row', alignItems: 'center', marginTop: rpx(30), marginHorizontal: rpx(30) },
  price: { fontSize: rpx(40), fontWeight: 'bold', color: colors.accent },
  tag: {
    marginLeft: rpx(16),
    paddingVertical: rpx(4),
    paddingHorizontal: rpx(12),
    borderRadius: rpx(4),
    fontSize: rpx(22),
    color: '#999',
    backgroundColor: colors.grayA,
  },
  title: {
    marginTop: rpx(16),
    marginBottom: rpx(10),
    marginHorizontal: rpx(30),
    fontSize: rpx(32),
    lineHeight: rpx(46),
    fontWeight: 'bold',
    color: colors.black31,
  },
})
