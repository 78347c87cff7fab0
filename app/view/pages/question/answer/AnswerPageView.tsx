import { LikeRewardCommentPanel } from '@/components/content/LikeRewardCommentPanel'
import { listProps } from '@/components/ui/ListView'
import { Views } from '@/core/framework/Views'
import { page } from '@/core/page/page'
import { toImmutable } from '@/core/util/immutable'
import { ShareBar } from '../ShareBar'
import type { AnswerPageController } from './AnswerPageController'
import { AnswerText } from './AnswerText'

export const AnswerPageView = Views.createClass<AnswerPageController>()({
  render() {
    const { answerData: answer, commentData, newCommentData, reasons } = this.props
    const contentId = answer.get('contentId')
    const visitor = answer.get('visitClient')
    const hasRewarded = Number(visitor?.get('rewardNum')) === 1
    const comment = () => page.checkLogin(() => this.action('setNewCommentData', toImmutable({ contentId, text: '' })))
    return (
      <LikeRewardCommentPanel
        {...listProps(commentData)}
        onlyComment
        commentBarHidden={false}
        renderHeader={() => <AnswerText answer={answer} follow={() => this.action('followAndUnfollow')} />}
        newComment={newCommentData}
        onCommentChange={(changed) => this.action('setNewCommentData', changed)}
        onSend={() => this.action('writeComment')}
        action={comment}
        like={() => this.action('clickAgreen')}
        reward={() => this.action('reward')}
        likeNum={answer.get('likeNum')}
        rewardNum={hasRewarded ? answer.get('rewardNum') : 0}
        commentNum={commentData.get('count')}
        isLike={Number(visitor?.get('likeNum')) === 1}
        hasRewarded={hasRewarded}
      >
        <ShareBar
          content={answer}
          reasons={reasons}
          report={(clientId, reason) => this.action('report', clientId, reason)}
        />
      </LikeRewardCommentPanel>
    )
  },
})
