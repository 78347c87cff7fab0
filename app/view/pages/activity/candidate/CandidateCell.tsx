import { Pressable, StyleSheet } from 'react-native'
import type { ListCellProps } from '@/components/ui/ListView'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { Text } from '@/core/style/Text'
import type { ImmutableActivityEntry } from '@/view/shared/activity'
import { RecipeVoteButton } from '../RecipeVoteButton'

const COVER_WIDTH = common.size.width - 26

/** Card for a recipe on the shortlist of a contest. */
export const CandidateCell = ({ data, action }: ListCellProps<ImmutableActivityEntry, (key: number) => void>) => (
  <Pressable style={styles.card} onPress={() => page.go(data.get('link'))}>
    <ScaleImage image={data.get('coverImage')} width={COVER_WIDTH} scale={175 / COVER_WIDTH} />
    <Text style={styles.title}>{data.get('coverTitle')}</Text>
    <Text numberOfLines={2} style={styles.summary}>
      {data.get('coverSummary')}
    </Text>
    <RecipeVoteButton data={data} vote={action} />
  </Pressable>
)

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 8, paddingVertical: 15, paddingHorizontal: 13 },
  title: { fontSize: 16, fontWeight: 'bold', textAlign: 'center' },
  summary: { fontSize: 13, lineHeight: 19, color: '#999', textAlign: 'center' },
})
