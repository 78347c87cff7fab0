import { Pressable, StyleSheet, View } from 'react-native'
import { RoundImage } from '@/components/ui/RoundImage'
import { ScaleImage } from '@/core/image/ScaleImage'
import { page } from '@/core/page/page'
import { Text } from '@/core/style/Text'
import { RankBadge } from '../RankBadge'
import type { RankCellProps } from './ActivityRankCell'

interface CardRankCellProps extends RankCellProps {
  summary: string
  link: string
}

const HIGHLIGHTED_ROW_COUNT = 3

/** Row of a leaderboard for wishes or greetings. */
function CardRankCell({ data, index, summary, link }: CardRankCellProps) {
  const isHighlighted = index < HIGHLIGHTED_ROW_COUNT
  const size = isHighlighted ? 50 : 40
  return (
    <Pressable style={styles.row} onPress={() => page.go(link)}>
      <RankBadge index={index} medalWidth={25} fontSize={14} />
      <RoundImage image={data.get('clientImage')} width={size} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={{ fontSize: isHighlighted ? 16 : 14 }}>
          {data.get('clientName')}
        </Text>
        <Text style={[styles.summary, { fontSize: isHighlighted ? 14 : 11 }]}>{summary}</Text>
      </View>
      <ScaleImage image={data.get('coverImage')} width={size} scale={1} style={styles.picture} />
    </Pressable>
  )
}

export const WishRankCell = (props: RankCellProps) => (
  <CardRankCell {...props} summary={`被支持${props.data.get('normalVoteNum') ?? 0}`} link={props.data.get('link')} />
)

export const WomenRankCell = (props: RankCellProps) => (
  <CardRankCell
    {...props}
    summary={`浏览数${props.data.get('point') ?? 0}`}
    link={`/womenActivityDetail/${props.data.get('contentActivityComponentId')}`}
  />
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: 1,
    paddingVertical: 10,
    paddingHorizontal: 13,
    backgroundColor: '#fff',
  },
  words: { flex: 1, gap: 4 },
  summary: { color: '#999' },
  picture: { borderRadius: 4 },
})
