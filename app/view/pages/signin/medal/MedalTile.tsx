import { Pressable, StyleSheet } from 'react-native'
import { ScaleImage } from '@/core/image/ScaleImage'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { Immutable } from '@/core/util/immutable'
import type { Medal } from './medalTypes'

interface MedalTileProps {
  medal: Immutable<Medal>
  onPress(medal: Immutable<Medal>): void
}

/** Three of them fill a row. */
export const MedalTile = ({ medal, onPress }: MedalTileProps) => (
  <Pressable accessibilityRole="button" style={styles.tile} onPress={() => onPress(medal)}>
    <ScaleImage
      image={medal.get(medal.get('isExist') ? 'image' : 'grayImage')}
      width={WIDTH}
      scale={1}
      style={styles.picture}
    />
    <Text numberOfLines={1} style={styles.name}>
      {medal.get('name')}
    </Text>
  </Pressable>
)

const WIDTH = (common.size.width - 108) / 3

const styles = StyleSheet.create({
  tile: { width: WIDTH, marginTop: 25, marginLeft: 25 },
  picture: { backgroundColor: 'transparent' },
  name: { marginTop: 8, fontSize: 12, textAlign: 'center', color: colors.blackA },
})
