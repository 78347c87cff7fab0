import type { List } from 'immutable'
import { Pressable, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { ContentRow } from '@/components/content/contentItem'
import { RoundImage } from '@/components/ui/RoundImage'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import { shortForNumber } from '@/core/util/shortForNumber'

type DishFieldName = 'coverImage' | 'coverSummary' | 'clientImage' | 'clientName' | 'likeNum' | 'visitClient'
type Dish = Immutable<Pick<ContentRow, DishFieldName> & { key: RowKey; link: string }>

interface DishStripProps {
  itemsData: List<Dish>
  /** Likes the dish with the index, or removes the like. */
  onPress(index: number): void
  style?: StyleProp<ViewStyle>
}

/** Dishes, i.e. posts with photos of what users have baked from the recipe, in a row that scrolls horizontally. */
export const DishStrip = ({ itemsData, onPress, style }: DishStripProps) => (
  <ScrollView
    horizontal
    keyboardShouldPersistTaps="handled"
    showsHorizontalScrollIndicator={false}
    style={[styles.strip, style]}
    contentContainerStyle={styles.cards}
  >
    {itemsData.map((dish, index) => (
      <Pressable key={dish.get('key')} style={styles.card} onPress={() => page.go(dish.get('link'))}>
        <ScaleImage image={dish.get('coverImage')} width={CARD_WIDTH} scale={1} />
        <View style={styles.author}>
          <RoundImage image={dish.get('clientImage')} width={rpx(40)} />
          <Text numberOfLines={1} style={styles.name}>
            {dish.get('clientName')}
          </Text>
        </View>
        <Text numberOfLines={2} style={styles.summary}>
          {dish.get('coverSummary')}
        </Text>
        <LikeButton dish={dish} onPress={() => onPress(index)} />
      </Pressable>
    ))}
  </ScrollView>
)

function LikeButton({ dish, onPress }: { dish: Dish; onPress(): void }) {
  const isLiked = Boolean(dish.get('visitClient')?.get('likeNum'))
  return (
    <Pressable accessibilityLabel="点赞" style={styles.like} onPress={onPress}>
      <SignedImage source={isLiked ? images.new.likeActive : images.new.like} style={styles.likeIcon} />
      <Text style={[styles.likeNum, isLiked && styles.liked]}>{shortForNumber(dish.get('likeNum') ?? 0)}</Text>
    </Pressable>
  )
}

const CARD_WIDTH = rpx(320)

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  cards: { paddingHorizontal: rpx(30), gap: rpx(20) },
  card: {
    width: CARD_WIDTH,
    height: rpx(566),
    borderRadius: rpx(12),
    overflow: 'hidden',
    backgroundColor: '#fff',
    ...common.shadowStyle,
  },
  author: { flexDirection: 'row', alignItems: 'center', marginTop: rpx(16), marginHorizontal: rpx(16) },
  name: { flex: 1, marginLeft: rpx(12), fontSize: rpx(24), color: '#999' },
  summary: {
    marginTop: rpx(12),
    marginHorizontal: rpx(16),
    fontSize: rpx(26),
    lineHeight: rpx(37),
    color: colors.black31,
  },
  like: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: rpx(78),
    paddingLeft: rpx(130),
    flexDirection: 'row',
    alignItems: 'center',
  },
  likeIcon: { width: rpx(36), height: rpx(36) },
  likeNum: { marginLeft: rpx(8), fontSize: rpx(24), color: '#999' },
  liked: { color: colors.orangeB },
})
