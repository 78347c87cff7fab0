import type { List } from 'immutable'
import { Pressable, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { textOnImageStyle } from '@/core/style/textOnImageStyle'
import type { Immutable } from '@/core/util/immutable'
import type { FeedCategoryItem } from './showRecipeModel'

interface CategoryStripProps {
  itemsData: List<Immutable<FeedCategoryItem>>
  style?: StyleProp<ViewStyle>
}

/** A horizontal row of cards that link to parts of the community. */
export const CategoryStrip = ({ itemsData, style }: CategoryStripProps) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={[styles.strip, style]}
    contentContainerStyle={styles.content}
  >
    {itemsData.map((item) => (
      <Pressable key={item.get('categoryItemId')} onPress={() => page.go(item.get('link'))}>
        <ScaleImage
          image={item.get('image') || item.get('coverImage')}
          width={rpx(290)}
          scale={170 / 290}
          style={styles.card}
        >
          <View style={styles.shade}>
            <Text numberOfLines={1} style={styles.title}>
              {item.get('title')}
            </Text>
          </View>
        </ScaleImage>
      </Pressable>
    ))}
  </ScrollView>
)

const styles = StyleSheet.create({
  strip: { height: rpx(170) },
  content: { gap: rpx(20), paddingHorizontal: rpx(30) },
  card: { borderRadius: rpx(12) },
  shade: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.2)' },
  title: { ...textOnImageStyle, paddingHorizontal: rpx(20), fontSize: rpx(34), fontWeight: 'bold' },
})
