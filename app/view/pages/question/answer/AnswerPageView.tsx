import { LikeRewardCommentPanel } from '@/components/content/LikeRewardCommentPanel'
import { listProps } from '@/components/ui/ListView'
import type { PageProps } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { toImmutable } from '@/core/util/immutable'
import { isMarked } from '@/core/util/isMarked'
import { ShareBar } from '../ShareBar'
import type { AnswerPageController } from './AnswerPageController'
import { AnswerText } from './AnswerText'

export function AnswerPageView({
  answerData: answer,
  commentData,
  newCommentData,
  reasons,
  action,
}: PageProps<AnswerPageController>) {
  const contentId = answer.get('contentId')
  const visitor = answer.get('visitClient')
  const hasRewarded = isMarked(visitor?.get('rewardNum'))
  const comment = () => page.checkLogin(() => action('setNewCommentData', toImmutable({ contentId, text: '' })))
  return (
    <LikeRewardCommentPanel
      {...listProps(commentData)}
      onlyComment
      commentBarHidden={false}
      renderHeader={() => <AnswerText answer={answer} follow={() => action('followAndUnfollow')} />}
      newComment={newCommentData}
      onCommentChange={(changed) => action('setNewCommentData', changed)}
      onSend={() => action('writeComment')}
      action={comment}
      like={() => action('clickAgreen')}
      reward={() => action('reward')}
      likeNum={answer.get('likeNum')}
      rewardNum={hasRewarded ? answer.get('rewardNum') : 0}
      commentNum={commentData.get('count')}
      isLike={isMarked(visitor?.get('likeNum'))}
      hasRewarded={hasRewarded}
    >
      <ShareBar content={answer} reasons={reasons} report={(clientId, reason) => action('report', clientId, reason)} />
    </LikeRewardCommentPanel>
  )
}
