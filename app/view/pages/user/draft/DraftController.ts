import { Controllers } from '@/core/framework/createClass'
import { clientDraftModel } from './clientDraftModel'
import { DraftView } from './DraftView'

export const DraftController = Controllers.createClass({
  models: { clientDraftModel },

  initialize() {
    this.loadView(DraftView)
  },

  onShow() {
    this.clientDraftModel.fetch()
  },

  render() {
    return { newData: this.clientDraftModel.get() }
  },
})
export type DraftController = InstanceType<typeof DraftController>
