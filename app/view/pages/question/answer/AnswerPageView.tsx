import { LikeRewardCommentPanel } from '@/components/content/LikeRewardCommentPanel'
import { getListProps } from '@/components/ui/ListView'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { toImmutable } from '@/core/util/immutable'
import { ShareNavBar } from '../ShareNavBar'
import { AnswerContent } from './AnswerContent'
import type { AnswerPageController } from './AnswerPageController'

export function AnswerPageView({
  answerData: answer,
  commentData,
  newCommentData,
  reasons,
  action,
}: PageProps<AnswerPageController>) {
  const contentId = answer.get('contentId')
  const visitorState = answer.get('visitClient')
  const hasRewarded = Boolean(visitorState?.get('rewardNum'))
  const openCommentInput = () =>
    page.checkLogin(() => action('setNewCommentData', toImmutable({ contentId, text: '' })))
  return (
    <LikeRewardCommentPanel
      {...getListProps(commentData)}
      onlyComment
      commentBarHidden={false}
      renderHeader={() => <AnswerContent answer={answer} follow={() => action('followAndUnfollow')} />}
      newComment={newCommentData}
      onCommentChange={(changed) => action('setNewCommentData', changed)}
      onSend={() => action('writeComment')}
      action={openCommentInput}
      like={() => action('clickAgreen')}
      reward={() => action('reward')}
      likeNum={answer.get('likeNum')}
      rewardNum={hasRewarded ? answer.get('rewardNum') : 0}
      commentNum={commentData.get('count')}
      isLike={Boolean(visitorState?.get('likeNum'))}
      hasRewarded={hasRewarded}
    >
      <ShareNavBar
        content={answer}
        reasons={reasons}
        report={(clientId, reason) => action('report', clientId, reason)}
      />
    </LikeRewardCommentPanel>
  )
}
