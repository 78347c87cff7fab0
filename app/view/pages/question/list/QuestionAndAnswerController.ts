import { Controllers, declareField } from '@/core/framework/createClass'
import { loginClientModel } from '@/core/session/loginClientModel'
import { throttle } from '@/core/util/throttle'
import { remindModel } from '@/view/shared/remindModel'
import { QuestionAndAnswerView } from './QuestionAndAnswerView'
import { questionAndAnswerModel } from './questionAndAnswerModel'

const [UNANSWERED_TAB_INDEX, NEWEST_TAB_INDEX] = [0, 1]
/**
 * Minimum time between two automatic refreshes, in ms. Without it, the list would reload each time the user returns
 * from a question.
 */
const MIN_REFRESH_INTERVAL_MS = 5000

/** Screen with the questions of all users. */
export const QuestionAndAnswerController = Controllers.createClass({
  models: { questionAndAnswerModel, remindModel, loginClientModel },
  refresh: declareField<() => void>(),

  initialize() {
    this.loadView(QuestionAndAnswerView)
    // Experts see the unanswered questions first, other users the newest ones.
    const isMaster = this.loginClientModel.get().get('isMaster') === 1
    this.questionAndAnswerModel.index = isMaster ? UNANSWERED_TAB_INDEX : NEWEST_TAB_INDEX
    this.refresh = throttle(() => {
      this.fetchQuestion(this.questionAndAnswerModel.index)
      this.remindModel.fetchRemindCount()
    }, MIN_REFRESH_INTERVAL_MS)
  },

  onShow() {
    this.refresh()
  },

  fetchQuestion(index: number) {
    return this.questionAndAnswerModel.fetch(index)
  },

  render() {
    const { index, lists } = this.questionAndAnswerModel
    return { selectedIndex: index, questionData: lists.map((list) => list.get()) }
  },
})
export type QuestionAndAnswerController = InstanceType<typeof QuestionAndAnswerController>
