import { Controllers } from '@/core/framework/createClass'
import type { RowKey } from '@/core/list/PageHelper'
import { universityDishModel } from '@/view/shared/universityDishModel'
import { NewCourseDishListView } from './NewCourseDishListView'

/** The newest homework of all courses. */
export const NewCourseDishListController = Controllers.createClass({
  models: { universityDishModel },

  initialize() {
    this.loadView(NewCourseDishListView)
  },

  onCreate() {
    return this.fetchNewDishs()
  },
  onResume() {
    this.fetchNewDishs()
  },
  fetchNewDishs() {
    return this.universityDishModel.fetch('allNew')
  },
  fetchMoreNewDishs() {
    return this.universityDishModel.fetchMore('allNew')
  },
  like(key: RowKey) {
    return this.universityDishModel.like(key)
  },

  render() {
    return { newDishs: this.universityDishModel.get('allNew') }
  },
})
export type NewCourseDishListController = InstanceType<typeof NewCourseDishListController>
