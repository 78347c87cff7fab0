import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { RoundImage } from '@/components/ui/RoundImage'
import { SignedImage } from '@/core/image/SignedImage'
import { common } from '@/core/style/common'
import { pictures } from '@/core/style/pictures'
import type { ImmutableActivityEntry } from '@/view/shared/activity'
import type { EntryListState } from '../activityTypes'

interface AvatarGridProps {
  componentData: EntryListState
  onPress(entry: ImmutableActivityEntry): void
  /** Opens the list of all entries. */
  onMore(): void
}

const { width } = common.size
const PADDING = Math.floor(0.02 * width)
/** With this size, nine avatars fit in a row. */
const AVATAR_SIZE = Math.floor((width - 2 * PADDING) / 9 - 2 * PADDING)

export const AvatarGrid = ({ componentData, onPress, onMore }: AvatarGridProps) => (
  <View style={styles.grid}>
    {componentData.get('data').map((entry) => (
      <TouchableOpacity key={entry.get('key')} style={styles.cell} onPress={() => onPress(entry)}>
        <RoundImage image={entry.get('clientImage')} width={AVATAR_SIZE} />
      </TouchableOpacity>
    ))}
    {componentData.get('count') > componentData.get('data').size && (
      <TouchableOpacity accessibilityLabel="全部心愿" style={[styles.cell, styles.more]} onPress={onMore}>
        <SignedImage source={pictures.moreIcon} style={styles.dots} />
      </TouchableOpacity>
    )}
  </View>
)

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: PADDING },
  cell: { marginVertical: Math.ceil(0.01 * width), marginHorizontal: PADDING },
  more: {
    alignItems: 'center',
    justifyContent: 'center',
    width: AVATAR_SIZE,
    height: AVATAR_SIZE,
    borderRadius: AVATAR_SIZE / 2,
    backgroundColor: '#fff',
  },
  dots: { width: 18, height: 18 },
})
