import type { List } from 'immutable'
import { Pressable, ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import type { ContentRow } from '@/components/content/contentItem'
import { ScaleImage } from '@/core/image/ScaleImage'
import type { RowKey } from '@/core/list/PageHelper'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'

interface RecipeEntry extends Pick<ContentRow, 'coverImage' | 'coverTitle'> {
  key: RowKey
  link: string
}

interface RecipeStripProps {
  itemsData: List<Immutable<RecipeEntry>>
  style?: StyleProp<ViewStyle>
}

export const RecipeStrip = ({ itemsData, style }: RecipeStripProps) => (
  <ScrollView
    horizontal
    keyboardShouldPersistTaps="handled"
    showsHorizontalScrollIndicator={false}
    style={[styles.strip, style]}
    contentContainerStyle={styles.cards}
  >
    {itemsData.map((item) => (
      <Pressable key={item.get('key')} style={styles.card} onPress={() => page.go(item.get('link'))}>
        <ScaleImage image={item.get('coverImage')} width={CARD_WIDTH} scale={240 / 324} style={styles.picture} />
        <Text numberOfLines={1} style={styles.title}>
          {item.get('coverTitle')}
        </Text>
      </Pressable>
    ))}
  </ScrollView>
)

const CARD_WIDTH = rpx(324)

const styles = StyleSheet.create({
  strip: { flexGrow: 0, height: rpx(296) },
  cards: { paddingHorizontal: rpx(30), gap: rpx(20) },
  card: { width: CARD_WIDTH },
  picture: { borderRadius: rpx(12) },
  title: { marginTop: rpx(12), fontSize: rpx(28), lineHeight: rpx(40), fontWeight: 'bold', color: colors.black31 },
})
