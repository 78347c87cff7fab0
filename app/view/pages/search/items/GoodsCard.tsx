import { Pressable, StyleSheet, View } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { GoodsItem } from './goods'

interface GoodsCardProps {
  data: Immutable<GoodsItem>
  /** Called when the user opens the product. */
  visit?(taobaoItemId: number): void
}

/** A card for a product that is sold in an online shop outside the app. */
export function GoodsCard({ data, visit }: GoodsCardProps) {
  const [price, originPrice] = [data.get('price'), data.get('originPrice')]
  const open = () => {
    page.go(data.get('link'))
    visit?.(data.get('taobaoItemId'))
  }
  return (
    <Pressable style={styles.card} onPress={open}>
      <ScaleImage image={data.get('coverImage')} width={CARD_WIDTH - 2 * CARD_PADDING} scale={1} />
      <Text numberOfLines={2} style={styles.title}>
        {data.get('title')}
      </Text>
      <Text style={styles.volume}>已售{data.get('volume')}</Text>
      <View style={styles.prices}>
        <Text style={styles.price}>￥{price}</Text>
        {originPrice !== price && <Text style={styles.originPrice}>￥{originPrice}</Text>}
      </View>
    </Pressable>
  )
}

const CARD_WIDTH = Math.floor(common.size.width / 2 - 6)
const CARD_PADDING = 8

const styles = StyleSheet.create({
  card: { width: CARD_WIDTH, marginBottom: 4, padding: CARD_PADDING, backgroundColor: '#fff' },
  title: { marginTop: 8, height: 40, fontSize: 14, lineHeight: 20, color: colors.black31 },
  volume: { marginTop: 4, fontSize: 12, color: '#999' },
  prices: { flexDirection: 'row', alignItems: 'baseline', gap: 6, marginTop: 4 },
  price: { fontSize: 16, color: common.color.themeColor },
  originPrice: { fontSize: 12, textDecorationLine: 'line-through', color: '#999' },
})
