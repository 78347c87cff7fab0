import { Controllers, slot } from '@/core/framework/createClass'
import { loginClientModel } from '@/core/session/loginClientModel'
import { throttle } from '@/core/util/throttle'
import { remindModel } from '@/view/shared/remindModel'
import { QuestionAndAnswerView } from './QuestionAndAnswerView'
import { questionAndAnswerModel } from './questionAndAnswerModel'

const [UNANSWERED, NEWEST] = [0, 1]
/** Who looks into one question after another doesn't load the list each time. */
const REFRESH_TIME = 5000

/** The questions of all users. */
export const QuestionAndAnswerController = Controllers.createClass({
  models: { questionAndAnswerModel, remindModel, loginClientModel },
  refresh: slot<() => void>(),

  initialize() {
    this.loadView(QuestionAndAnswerView)
    // Experts come to answer.
    const isMaster = Number(this.loginClientModel.get().get('isMaster')) === 1
    this.questionAndAnswerModel.index = isMaster ? UNANSWERED : NEWEST
    this.refresh = throttle(() => {
      this.fetchQuestion(this.questionAndAnswerModel.index)
      this.remindModel.fetchRemindCount()
    }, REFRESH_TIME)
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
