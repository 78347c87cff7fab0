import { Controllers } from '@/core/framework/createClass'
import { AllDishView } from './AllDishView'
import { allDishModel } from './allDishModel'

/** Screen with the photos of all dishes that users have made from a recipe. */
export const AllDishController = Controllers.createClass({
  models: { allDishModel },

  initialize() {
    this.loadView(AllDishView)
  },

  onShow() {
    this.allDishModel.fetchComponent()
  },

  render() {
    return { componentData: this.allDishModel.getComponentData(), feedActions: this.allDishModel.feedActions }
  },
})
export type AllDishController = InstanceType<typeof AllDishController>
