import { commentModel } from '@/components/content/commentModel'
import { reportModel } from '@/components/content/reportModel'
import { withLoadingPage } from '@/components/ui/Loading'
import { Controllers } from '@/core/framework/createClass'
import { AnswerPageView } from './AnswerPageView'
import { questionAnswerModel } from './questionAnswerModel'

export const AnswerPageController = Controllers.createClass({
  models: { questionAnswerModel, commentModel, reportModel },
  passes: {
    questionAnswerModel: ['clickAgreen', 'reward', 'followAndUnfollow'],
    commentModel: ['setNewCommentData', 'writeComment'],
    reportModel: ['report'],
  },

  initialize() {
    this.loadView(withLoadingPage(AnswerPageView, ({ answerData }) => answerData.get('contentId')))
  },

  onCreate() {
    this.reportModel.getReportReason()
  },
  onShow() {
    this.questionAnswerModel.fetch()
    this.commentModel.fetch()
  },

  render() {
    const { answer } = this.questionAnswerModel
    return {
      answerData: answer.get(),
      loading: answer.loading,
      commentData: this.commentModel.get(),
      newCommentData: this.commentModel.getNewCommentData(),
      reasons: this.reportModel.getReasons(),
    }
  },
})
export type AnswerPageController = InstanceType<typeof AnswerPageController>
