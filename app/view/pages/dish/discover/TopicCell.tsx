import { Pressable, StyleSheet, View } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import { textOnImageStyle } from '@/core/style/textOnImageStyle'
import type { Topic } from './foundLikeModel'

export function TopicCell({ data }: { data: Topic }) {
  const link = data.get('link')
  return (
    <Pressable style={styles.tile} onPress={link ? () => page.go(link) : undefined}>
      <ScaleImage image={data.get('image')} width={TILE_SIZE} scale={1} style={styles.picture}>
        <View style={styles.shade}>
          <Text numberOfLines={2} style={styles.title}>
            {data.get('title')}
          </Text>
        </View>
      </ScaleImage>
    </Pressable>
  )
}

const GAP = 10
const TILE_SIZE = (common.size.width - 3 * GAP) / 2

const styles = StyleSheet.create({
  tile: { marginLeft: GAP, marginTop: GAP },
  picture: { borderRadius: 4 },
  shade: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: GAP,
    backgroundColor: 'rgba(0, 0, 0, 0.2)',
  },
  title: { ...textOnImageStyle, fontSize: 19, textAlign: 'center' },
})
