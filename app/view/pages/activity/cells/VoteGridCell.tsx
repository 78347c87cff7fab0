import { Pressable, StyleSheet, View } from 'react-native'
import { Avatar } from '@/components/content/Avatar'
import type { ListCellProps } from '@/components/ui/ListView'
import { ScaleImage } from '@/core/image/ScaleImage'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { Text } from '@/core/style/Text'
import type { ImmutableActivityEntry } from '@/view/shared/activity'
import { ActivityAwardTypeEnum as Kind } from '@/view/shared/activityKinds'
import { confirmVote, RecipeVoteButton } from '../RecipeVoteButton'

export interface VoteGridCellProps extends ListCellProps<ImmutableActivityEntry> {
  /** Kind of the activity: one of `ActivityAwardTypeEnum`. */
  type: number
  isEnd?: boolean
  /** Called with the entry's key when the user votes for it. Without this function, there is no vote button. */
  vote?(key: number): void
}

const CARD_WIDTH = (common.size.width - 15) / 2

/** Card for an entry in an activity, e.g. a cake in a baking contest, in a list with two columns. */
export const VoteGridCell = ({ data, type, isEnd, vote }: VoteGridCellProps) => (
  <Pressable style={styles.card} onPress={() => page.checkLogin(() => page.go(data.get('link')))}>
    <ScaleImage image={data.get('coverImage')} width={CARD_WIDTH - 2} scale={1} />
    <View style={styles.author}>
      <Avatar
        clientId={data.get('clientId')}
        name={data.get('clientName')}
        image={data.get('clientImage')}
        width={36}
      />
      <Text numberOfLines={1} style={styles.name}>
        {data.get('clientName')}
      </Text>
    </View>
    <Text numberOfLines={2} style={styles.summary}>
      {data.get('coverSummary')}
    </Text>
    {vote && (
      <View style={styles.vote}>
        {type === Kind.RECIPE_CONTEST ? (
          <RecipeVoteButton data={data} isEnd={isEnd} vote={vote} />
        ) : (
          <VoteButton data={data} onPress={() => confirmVote(() => vote(data.get('key')))} />
        )}
      </View>
    )}
  </Pressable>
)

function VoteButton({ data, onPress }: { data: ImmutableActivityEntry; onPress(): void }) {
  const hasVoted = Boolean(data.get('hasNormalVote'))
  const color = hasVoted ? common.color.themeColor : common.color.placeholderTextColor
  return (
    <Pressable accessibilityLabel="投票" style={styles.praise} onPress={onPress}>
      <SignedImage
        source={hasVoted ? images.common.praise_active : images.common.praise}
        tintColor={color}
        style={styles.icon}
      />
      <Text style={{ color }}>{data.get('normalVoteNum')}</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  card: {
    width: CARD_WIDTH,
    marginTop: 5,
    marginLeft: 5,
    paddingBottom: 8,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: '#e8e8e8',
    backgroundColor: '#fff',
  },
  author: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 8 },
  name: { flex: 1, fontSize: 13 },
  summary: { minHeight: 36, paddingHorizontal: 8, fontSize: 12, lineHeight: 18, color: '#666' },
  vote: { alignItems: 'center', marginTop: 8 },
  praise: { flexDirection: 'row', alignItems: 'center', gap: 5, paddingVertical: 5, paddingHorizontal: 20 },
  icon: { width: 20, height: 20 },
})
