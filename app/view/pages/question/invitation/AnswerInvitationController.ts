import { Controllers } from '@/core/framework/createClass'
import { AnswerInvitationView } from './AnswerInvitationView'
import { questionInviteAnswerModel } from './questionInviteAnswerModel'

export const AnswerInvitationController = Controllers.createClass({
  models: { questionInviteAnswerModel },
  passes: { questionInviteAnswerModel: ['fetch', 'getMoreClient', 'invite'] },

  initialize() {
    this.loadView(AnswerInvitationView)
  },

  onCreate() {
    this.questionInviteAnswerModel.fetch()
  },

  render() {
    return { userData: this.questionInviteAnswerModel.getMoreClientData() }
  },
})
export type AnswerInvitationController = InstanceType<typeof AnswerInvitationController>
