import { Pressable, StyleSheet } from 'react-native'
import { page } from '@/core/page/page'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'

const CHARACTERS_PER_LINE = 5

/** Returns the height of a tag's tile. There are two sizes: for one line of text, and for up to three. */
export function getTagTileHeight(name: string) {
  const lines = name.split('\n').map((line) => Math.ceil(line.length / CHARACTERS_PER_LINE) || 1)
  return rpx(lines.reduce((sum, count) => sum + count) === 1 ? 146 : 292)
}

interface FaqTagTileProps {
  title: string
  /** Link to the question that the tag stands for. */
  link: string
}

export const FaqTagTile = ({ title, link }: FaqTagTileProps) => (
  <Pressable style={styles.tile} onPress={() => page.go(link)}>
    <Text numberOfLines={3} style={styles.title}>
      {title}
    </Text>
  </Pressable>
)

const styles = StyleSheet.create({
  tile: {
    flex: 1,
    margin: rpx(13),
    borderRadius: rpx(10),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#fff',
  },
  title: {
    width: rpx(230),
    fontSize: rpx(44),
    lineHeight: rpx(62),
    fontWeight: 'bold',
    textAlign: 'center',
    color: '#151515',
  },
})
