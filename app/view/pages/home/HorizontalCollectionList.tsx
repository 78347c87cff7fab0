import type { List } from 'immutable'
import { Pressable, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { SectionTitle } from '@/components/ui/SectionTitle'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { BannerItem } from './homeTypes'

interface HorizontalCollectionListProps {
  itemsData: List<Immutable<BannerItem>>
  title: string
  moreTitle?: string
  /** Path of the page that `moreTitle` opens. Without it, `moreTitle` is hidden. */
  link?: string
  style?: StyleProp<ViewStyle>
}

export function HorizontalCollectionList(props: HorizontalCollectionListProps) {
  const { itemsData, title, moreTitle = '更多', link, style } = props
  return (
    <View style={[styles.block, style]}>
      <SectionTitle title={title} moreTitle={link && moreTitle} moreLink={link} />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.list}>
        {itemsData.map((item) => {
          const link = item.get('link')
          return (
            <Pressable key={item.get('key')} style={styles.card} onPress={link ? () => page.go(link) : undefined}>
              <ScaleImage image={item.get('image')} width={PICTURE_WIDTH} scale={1} style={styles.picture} />
              <Text numberOfLines={1} style={styles.title}>
                {item.get('title')}
              </Text>
            </Pressable>
          )
        })}
      </ScrollView>
    </View>
  )
}

const PICTURE_WIDTH = rpx(315)

const styles = StyleSheet.create({
  block: { backgroundColor: '#fff' },
  list: { height: rpx(375), marginTop: rpx(20) },
  card: { width: rpx(345), paddingLeft: rpx(30) },
  picture: { borderRadius: rpx(12) },
  title: { marginTop: rpx(12), fontSize: rpx(28), lineHeight: rpx(40), color: colors.black31 },
})
