import { Controllers } from '@/core/framework/createClass'
import { AllActivityView } from './AllActivityView'
import { allActivityModel } from './allActivityModel'

export const AllActivityController = Controllers.createClass({
  models: { allActivityModel },

  initialize() {
    this.loadView(AllActivityView)
  },

  onCreate() {
    return this.allActivityModel.fetchComponent()
  },
  onResume() {
    this.allActivityModel.fetchComponent()
  },
  fetchComponentMore() {
    return this.allActivityModel.fetchComponentMore()
  },

  render() {
    return { componentData: this.allActivityModel.getComponentData() }
  },
})
export type AllActivityController = InstanceType<typeof AllActivityController>
