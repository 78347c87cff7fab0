import { Controllers } from '@/core/framework/createClass'
import { universityDishModel } from '@/view/shared/universityDishModel'
import { NewCourseDishListView } from './NewCourseDishListView'

/** Lists the newest homework of all courses. */
export const NewCourseDishListController = Controllers.createClass({
  models: { universityDishModel },
  passes: { universityDishModel: ['like'] },

  initialize() {
    this.loadView(NewCourseDishListView)
  },

  onShow() {
    this.universityDishModel.fetch('allNew')
  },

  render() {
    return { newDishs: this.universityDishModel.get('allNew') }
  },
})
export type NewCourseDishListController = InstanceType<typeof NewCourseDishListController>
