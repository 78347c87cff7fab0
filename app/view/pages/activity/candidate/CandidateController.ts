import { Controllers } from '@/core/framework/createClass'
import { loginClientModel } from '@/core/session/loginClientModel'
import { CandidateView } from './CandidateView'
import { candidateModel } from './candidateModel'

export const CandidateController = Controllers.createClass({
  models: { candidateModel, loginClientModel },
  passes: { candidateModel: ['likeCandidateComponent'] },

  initialize() {
    this.loadView(CandidateView)
  },

  onShow() {
    this.candidateModel.fetch()
  },

  render() {
    return {
      candidateComponentData: this.candidateModel.getCandidateComponentData(),
      loginClientId: this.loginClientModel.get().get('clientId'),
    }
  },
})
export type CandidateController = InstanceType<typeof CandidateController>
