import { Pressable, StyleSheet, View } from 'react-native'
import type { ListCellProps } from '@/components/ui/ListView'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { Text } from '@/core/style/Text'
import type { ImmutableActivityEntry } from '@/view/shared/activity'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'

export interface RankCellProps extends ListCellProps<ImmutableActivityEntry> {
  /** Kind of the activity: one of `ActivityAwardTypeEnum`. */
  type: number
}

const { rank_1, rank_2, rank_3, rank_4 } = images.activity
const BADGE_IMAGES = [rank_1, rank_2, rank_3]
/** Kinds of activities in which only votes count, without a score from experts. */
const VOTES_ONLY_KINDS: number[] = [Kind.SHORTLIST_CONTEST, Kind.RECIPE_CONTEST]

const LabeledScore = ({ name, value = 0 }: { name: string; value?: string | number }) => (
  <Text style={styles.small}>
    {name}
    <Text style={styles.value}> {value} </Text>
  </Text>
)

/** Row of a leaderboard: an entry with its rank and its votes, or a user with their points. */
export function ActivityRankCell({ data, index, type }: RankCellProps) {
  const isByPoint = type === Kind.POINT_RANK_APPLY
  const expertVotes = data.get('expertVoteNum')
  const open = () => page.go(isByPoint ? `/client/${data.get('clientId')}` : data.get('link'))
  return (
    <Pressable style={styles.row} onPress={open}>
      <View style={styles.badge}>
        <SignedImage source={BADGE_IMAGES[index] ?? rank_4} style={StyleSheet.absoluteFill} />
        <Text style={styles.place}>{index + 1}</Text>
      </View>
      <ScaleImage image={data.get('clientImage')} width={32} scale={1} />
      <View style={styles.words}>
        <Text numberOfLines={1}>{data.get('clientName')}</Text>
        {!isByPoint && (
          <>
            <Text numberOfLines={1} style={styles.small}>
              {data.get('coverTitle')}
            </Text>
            <View style={styles.scores}>
              <LabeledScore name="投票" value={data.get('normalVoteNum')} />
              {!VOTES_ONLY_KINDS.includes(type) && (
                <>
                  <LabeledScore name="Panquo评分" value={expertVotes || '待定'} />
                  <LabeledScore name="总分" value={expertVotes ? data.get('voteNum') : '待定'} />
                </>
              )}
            </View>
          </>
        )}
      </View>
      {isByPoint ? (
        <Text style={styles.small}>
          已获得<Text style={styles.value}>{`  ${data.get('point') ?? 0}  `}</Text>Mulbo
        </Text>
      ) : (
        <ScaleImage image={data.get('coverImage')} width={60} scale={1} />
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 80,
    marginBottom: 1,
    paddingVertical: 10,
    paddingLeft: 36,
    paddingRight: 12,
    backgroundColor: '#fff',
  },
  badge: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
  },
  place: { fontSize: 11, color: '#fff' },
  words: { flex: 1, gap: 4 },
  small: { fontSize: 12, color: '#999' },
  scores: { flexDirection: 'row', flexWrap: 'wrap' },
  value: { color: common.color.themeColor },
})
