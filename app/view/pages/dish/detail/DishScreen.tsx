import { Pressable, StyleSheet, View } from 'react-native'
import { LikeRewardCommentPanel } from '@/components/content/LikeRewardCommentPanel'
import { ReportDialog } from '@/components/content/ReportDialog'
import { useShowShareCard } from '@/components/content/useShowShareCard'
import { getListProps } from '@/components/ui/ListView'
import { NavBar } from '@/components/ui/NavBar'
import { ShareButtons } from '@/components/ui/ShareButtons'
import { LazyNavContainer } from '@/core/framework/LazyNavContainer'
import type { PageProps } from '@/core/framework/Views'
import { SignedImage } from '@/core/image/SignedImage'
import { page } from '@/core/page/page'
import { shareSDK } from '@/core/share/shareSDK'
import { colors } from '@/core/style/colors'
import { common } from '@/core/style/common'
import { images } from '@/core/style/images'
import { rpx } from '@/core/style/rpx'
import { Text } from '@/core/style/Text'
import { toImmutable } from '@/core/util/immutable'
import type { DishController } from './DishController'
import { DishHeader } from './DishHeader'

export type DishPageProps = PageProps<DishController>

export function DishScreen(props: DishPageProps) {
  const { dishData: dish, commentData, newComment, startsAtComments, isContest, normalVoteNum, action } = props
  const contentId = dish.get('contentId')
  const visitorState = dish.get('visitClient')
  const openCommentInput = () =>
    page.checkLogin(() => action('setNewCommentData', toImmutable({ contentId, text: '' })))
  return (
    <LazyNavContainer>
      <LikeRewardCommentPanel
        {...getListProps(commentData)}
        onlyComment
        commentBarHidden={isContest}
        commentTitle={isContest ? '留言' : undefined}
        showCommentButton={isContest}
        startsAtComments={startsAtComments}
        renderHeader={() => <DishHeader dish={dish} isContest={isContest} follow={() => action('followAndUnFollow')} />}
        newComment={newComment}
        onCommentChange={(changed) => action('setNewCommentData', changed)}
        onSend={() => action('writeComment')}
        action={openCommentInput}
        like={() => action('fetchClickLike')}
        reward={() => action('reward')}
        likeNum={dish.get('likeNum')}
        rewardNum={dish.get('rewardNum')}
        commentNum={commentData.get('count')}
        isLike={Boolean(visitorState?.get('likeNum'))}
        hasRewarded={Boolean(visitorState?.get('rewardNum'))}
      >
        <DishNavBar {...props} />
      </LikeRewardCommentPanel>
      {isContest && (
        <Pressable accessibilityLabel="投票" style={styles.vote} onPress={() => action('activityVote')}>
          <SignedImage source={images.common.support} style={styles.voteIcon} tintColor="#fff" />
          <Text style={styles.voteNum}>{normalVoteNum ?? 0}</Text>
        </Pressable>
      )}
    </LazyNavContainer>
  )
}

/** Navigation bar with the share buttons. Authors can also delete the dish here, and other users can report it. */
function DishNavBar({ dishData: dish, isAuthor, reasons, action }: DishPageProps) {
  const contentId = dish.get('contentId')
  const showCard = useShowShareCard(() => action('fetchCard', contentId))
  const remove = () => action('deleteDish')

  const ownButtons = [
    { type: 'card', onPress: showCard },
    { type: 'trash', onPress: remove },
  ]
  const reportButton = {
    type: 'report',
    onPress: () => {
      const clientId = dish.get('clientId') ?? 0
      const onReason = (reason: string) => action('report', clientId, reason)
      page.showView(<ReportDialog reasons={reasons} clientId={clientId} onReason={onReason} />)
    },
  }
  const configureShare = () =>
    shareSDK.setConfig({
      title: `${dish.get('title') ?? ''} By ${dish.get('clientName')}`.trim(),
      desc: dish.get('coverSummary'),
      imgUrl: dish.get('coverImage'),
      contentId,
      path: `pages/dish?contentId=${contentId}`,
    })

  return (
    <NavBar
      left={{ type: 'back' }}
      title={() => (
        <View style={styles.share}>
          <ShareButtons
            beforeShare={configureShare}
            others={[{ type: 'clip' }, ...(isAuthor ? ownButtons : [reportButton])]}
          />
        </View>
      )}
      right={isAuthor ? { title: '删除', onPress: remove } : undefined}
    />
  )
}

const styles = StyleSheet.create({
  share: { flex: 1 },
  vote: {
    height: rpx(98) + common.bottomSpace,
    paddingBottom: common.bottomSpace,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: rpx(16),
    backgroundColor: colors.orangeA,
  },
  voteIcon: { width: rpx(48), height: rpx(48) },
  voteNum: { fontSize: rpx(32), color: '#fff' },
})
