import { Controllers } from '@/core/framework/createClass'
import type { RowKey } from '@/core/list/PageHelper'
import { loginClientModel } from '@/core/session/loginClientModel'
import { CandidateView } from './CandidateView'
import { candidateModel } from './candidateModel'

export const CandidateController = Controllers.createClass({
  models: { candidateModel, loginClientModel },

  initialize() {
    this.loadView(CandidateView)
  },

  onCreate() {
    return this.candidateModel.fetch()
  },
  fetchMoreCandidate() {
    return this.candidateModel.fetchMoreCandidate()
  },
  likeCandidateComponent(key: RowKey) {
    return this.candidateModel.likeCandidateComponent(key)
  },

  render() {
    return {
      candidateComponentData: this.candidateModel.getCandidateComponentData(),
      loginClientId: this.loginClientModel.get().get('clientId'),
    }
  },
})
export type CandidateController = InstanceType<typeof CandidateController>
