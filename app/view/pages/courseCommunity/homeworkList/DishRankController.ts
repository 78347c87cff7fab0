import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import { universityDishModel } from '@/view/shared/universityDishModel'
import { DishRankView } from './DishRankView'

/** The homework of one course, the best and the newest. */
export const DishRankController = Controllers.createClass({
  models: { universityDishModel },
  passes: { universityDishModel: ['fetch', 'like'] },

  initialize() {
    this.loadView(DishRankView)
  },

  // When the page opens, its bar of tabs loads the list of the first one.
  onResume() {
    this.fetch('good')
    this.fetch('new')
  },

  render() {
    const { universityDishModel: model } = this
    return {
      goodDishs: model.get('good'),
      newDishs: model.get('new'),
      title: location.getQueryArgv('title', this.__url) ?? '',
      contentId: model.courseId,
      submitHidden: !!location.getQueryArgv('submitHidden', this.__url),
      beginsWithNew: location.getQueryArgv('type', this.__url) === 'new',
    }
  },
})
export type DishRankController = InstanceType<typeof DishRankController>
