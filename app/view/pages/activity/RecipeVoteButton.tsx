import { Pressable, StyleSheet } from 'react-native'
import { confirm } from '@/core/dialog/confirm'
import { SignedImage } from '@/core/image/SignedImage'
import { useCurrentUserId } from '@/core/session/useCurrentUserId'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { Text } from '@/core/style/Text'
import type { ImmutableActivityEntry } from '@/view/shared/activity'

interface RecipeVoteButtonProps {
  data: ImmutableActivityEntry
  /** Whether the contest has ended. If so, the button shows the number of votes. */
  isEnd?: boolean
  vote(key: number): void
}

const VOTE_CONFIRMATION_TEXT = '每位用户仅可为一个参赛食谱投票，请确认投给这个食谱'

/** Asks for confirmation before voting, because each user has only one vote. */
export const confirmVote = (vote: () => void) => confirm(VOTE_CONFIRMATION_TEXT, vote)

export function RecipeVoteButton({ data, isEnd, vote }: RecipeVoteButtonProps) {
  const viewer = useCurrentUserId()
  const showsVotes = isEnd || data.get('clientId') === viewer
  const isOutlined = showsVotes || Boolean(data.get('hasNormalVote'))
  const label = showsVotes ? `${data.get('normalVoteNum')}票` : isOutlined ? '已支持' : '支持Ta'
  return (
    <Pressable
      style={[styles.button, isOutlined && styles.outlined]}
      onPress={() => confirmVote(() => vote(data.get('key')))}
    >
      <SignedImage source={images.common.support} tintColor={isOutlined ? '#999' : '#fff'} style={styles.icon} />
      <Text style={[styles.label, isOutlined && styles.grey]}>{label}</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    width: 150,
    height: 35,
    borderWidth: 1,
    borderColor: common.color.blueColor,
    borderRadius: 4,
    backgroundColor: common.color.blueColor,
  },
  outlined: { borderColor: '#ddd', backgroundColor: '#fff' },
  icon: { width: 22, height: 22 },
  label: { fontSize: 14, color: '#fff' },
  grey: { color: '#999' },
})
