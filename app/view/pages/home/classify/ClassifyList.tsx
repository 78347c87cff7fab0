import { Pressable, StyleSheet, View } from 'react-native'
import { analyseModule } from '@/core/errors/analyseModule'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { withQuery } from '@/core/router/url'
import { colors } from '@/core/style/colors'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import type { ClassifyRecommendGroup, ClassifyTile } from './ClassifyModel'

const PICTURE_GROUP_TYPE = 2

/** The entries of a group: tiles that search for recipes in a category, or large pictures that link to other pages. */
export function ClassifyList({ data: { type, list } }: { data: ClassifyRecommendGroup }) {
  const Entry = type === PICTURE_GROUP_TYPE ? LinkedPicture : CategoryTile
  return (
    <View style={styles.list}>
      {list.map((entry) => (
        <Entry key={entry.classifyId} {...entry} />
      ))}
    </View>
  )
}

const LinkedPicture = ({ image, link }: ClassifyTile) => (
  <Pressable onPress={() => link && page.go(link)}>
    <ScaleImage image={image} width={rpx(520)} style={styles.picture} />
  </Pressable>
)

function CategoryTile({ classifyId, name, image }: ClassifyTile) {
  const search = () => {
    page.go(withQuery(`/search/detail/${encodeURIComponent(name)}`, { classifyId }))
    analyseModule.trackEventWithMap('click_classify_key', { key: name })
  }
  return (
    <Pressable style={styles.tile} onPress={search}>
      <ScaleImage image={image} width={TILE_WIDTH} scale={1} />
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
    </Pressable>
  )
}

const TILE_WIDTH = rpx(160)

const styles = StyleSheet.create({
  list: { flexDirection: 'row', flexWrap: 'wrap', gap: rpx(20), paddingLeft: rpx(30) },
  picture: { borderRadius: rpx(8) },
  tile: { width: TILE_WIDTH },
  name: { marginTop: rpx(8), fontSize: rpx(24), lineHeight: rpx(34), textAlign: 'center', color: colors.black31 },
})
