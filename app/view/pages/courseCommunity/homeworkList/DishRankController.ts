import { Controllers } from '@/core/framework/createClass'
import { location } from '@/core/navigation/location'
import { universityDishModel } from '@/view/shared/universityDishModel'
import { DishRankView } from './DishRankView'

/** Lists the homework of the course whose id is in the page's URL: the best on one tab, the newest on the other. */
export const DishRankController = Controllers.createClass({
  models: { universityDishModel },
  passes: { universityDishModel: ['fetch', 'like'] },

  initialize() {
    this.loadView(DishRankView)
  },

  // Called when the user comes back from another screen. When the page opens, the `TabBar` loads the selected list by
  // calling `onIndexChange`.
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
      startsOnNewestTab: location.getQueryArgv('type', this.__url) === 'new',
    }
  },
})
export type DishRankController = InstanceType<typeof DishRankController>
