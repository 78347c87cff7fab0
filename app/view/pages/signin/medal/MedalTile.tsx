import { Pressable, StyleSheet } from 'react-native'
import { HtmlNoticeDialog } from '@/components/content/HtmlNoticeDialog'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { Medal } from './medalTypes'

export const MedalTile = ({ medal }: { medal: Immutable<Medal> }) => (
  <Pressable
    accessibilityRole="button"
    style={styles.tile}
    onPress={() => page.showView(<HtmlNoticeDialog title={medal.get('name')} html={medal.get('description')} />)}
  >
    <ScaleImage
      image={medal.get(medal.get('isExist') ? 'image' : 'grayImage')}
      width={TILE_WIDTH}
      scale={1}
      style={styles.picture}
    />
    <Text numberOfLines={1} style={styles.name}>
      {medal.get('name')}
    </Text>
  </Pressable>
)

const TILE_WIDTH = (common.size.width - 108) / 3

const styles = StyleSheet.create({
  tile: { width: TILE_WIDTH, marginTop: 25, marginLeft: 25 },
  picture: { backgroundColor: 'transparent' },
  name: { marginTop: 8, fontSize: 12, textAlign: 'center', color: colors.blackA },
})
