import { Controllers } from '@/core/framework/createClass'
import { CandidateView } from './CandidateView'
import { candidateModel } from './candidateModel'

export const CandidateController = Controllers.createClass({
  models: { candidateModel },
  passes: { candidateModel: ['likeCandidateComponent'] },

  initialize() {
    this.loadView(CandidateView)
  },

  onShow() {
    this.candidateModel.fetch()
  },

  render() {
    return { candidateComponentData: this.candidateModel.getCandidateComponentData() }
  },
})
export type CandidateController = InstanceType<typeof CandidateController>
