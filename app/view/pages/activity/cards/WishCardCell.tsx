import { Pressable, StyleSheet } from 'react-native'
import type { ListCellProps } from '@/components/ui/ListView'
import { RoundImage } from '@/components/ui/RoundImage'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { ImmutableActivityEntry } from '@/view/shared/activity'

const CARD_WIDTH = (common.size.width - 15) / 2 - 13

export const WishCardCell = ({ data }: ListCellProps<ImmutableActivityEntry>) => (
  <Pressable style={styles.card} onPress={() => page.go(data.get('link'))}>
    <ScaleImage image={data.get('coverImage')} width={CARD_WIDTH} scale={0.75} />
    <Pressable style={styles.author} onPress={() => page.go(`/client/${data.get('clientId')}`)}>
      <RoundImage image={data.get('clientImage')} width={25} />
      <Text numberOfLines={1} style={styles.name}>
        {data.get('clientName')}
      </Text>
    </Pressable>
    <Text numberOfLines={3} style={styles.words}>
      {data.get('coverSummary')}
    </Text>
  </Pressable>
)

const styles = StyleSheet.create({
  card: {
    width: CARD_WIDTH,
    marginTop: 15,
    marginHorizontal: 7.5,
    paddingBottom: 10,
    borderRadius: 4,
    backgroundColor: '#fff',
    overflow: 'hidden',
  },
  author: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 8 },
  name: { flex: 1, fontSize: 13 },
  words: { paddingHorizontal: 8, fontSize: 12, lineHeight: 17, color: '#666' },
})
