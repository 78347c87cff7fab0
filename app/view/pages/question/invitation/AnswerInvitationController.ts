import { Controllers } from '@/core/framework/createClass'
import type { RowKey } from '@/core/list/PageHelper'
import { AnswerInvitationView } from './AnswerInvitationView'
import { questionInviteAnswerModel } from './questionInviteAnswerModel'

/** Asks other users to answer a question. */
export const AnswerInvitationController = Controllers.createClass({
  models: { questionInviteAnswerModel },

  initialize() {
    this.loadView(AnswerInvitationView)
  },

  onCreate() {
    this.fetch()
  },

  fetch() {
    return this.questionInviteAnswerModel.fetch()
  },
  fetchMore() {
    return this.questionInviteAnswerModel.fetchMore()
  },
  search(keyword: string) {
    return this.questionInviteAnswerModel.getMoreClient(keyword)
  },
  invite(key: RowKey) {
    this.questionInviteAnswerModel.invite(key)
  },

  render() {
    return { userData: this.questionInviteAnswerModel.getMoreClientData() }
  },
})
export type AnswerInvitationController = InstanceType<typeof AnswerInvitationController>
