import { StyleSheet, View } from 'react-native'
import type { ListCellProps } from '@/components/ui/ListView'
import { RoundImage } from '@/components/ui/RoundImage'
import { colors } from '@/core/style/colors'
import { Text } from '@/core/style/Text'
import type { ImmutableActivityEntry } from '@/view/shared/activity'
import { RankBadge } from '../RankBadge'

/** Row of a leaderboard that ranks users by the votes of their friends. */
export const AssistRankCell = ({ data, index }: ListCellProps<ImmutableActivityEntry>) => (
  <View style={styles.row}>
    <RankBadge index={index} medalWidth={24} fontSize={24} />
    <RoundImage image={data.get('clientImage')} width={30} />
    <Text numberOfLines={1} style={styles.name}>
      {data.get('clientName')}
    </Text>
    <Text style={styles.votes}>{data.get('normalVoteNum')}</Text>
  </View>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 15,
    paddingVertical: 10,
    paddingHorizontal: 12,
    backgroundColor: '#fff',
  },
  name: { flex: 1 },
  votes: { fontSize: 16, color: colors.orangeB },
})
