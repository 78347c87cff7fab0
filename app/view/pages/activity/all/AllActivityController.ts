import { Controllers } from '@/core/framework/createClass'
import { AllActivityView } from './AllActivityView'
import { allActivityModel } from './allActivityModel'

export const AllActivityController = Controllers.createClass({
  models: { allActivityModel },

  initialize() {
    this.loadView(AllActivityView)
  },

  onShow() {
    this.allActivityModel.fetch()
  },

  render() {
    return { componentData: this.allActivityModel.get() }
  },
})
export type AllActivityController = InstanceType<typeof AllActivityController>
