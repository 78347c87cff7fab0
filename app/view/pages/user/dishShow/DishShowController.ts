import { Controllers } from '@/core/framework/createClass'
import { DishShowView } from './DishShowView'
import { dishShowModel } from './dishShowModel'

/** The works of one user, a tab for each kind. Links from outside the app lead here. */
export const DishShowController = Controllers.createClass({
  models: { dishShowModel },
  passes: { dishShowModel: ['fetch'] },

  initialize() {
    this.loadView(DishShowView)
  },

  onShow() {
    this.fetch()
  },

  render() {
    const { clientCount, selectedIndex, lists, feedActions } = this.dishShowModel
    const [recipeData, dishData, questionData] = lists.map((list) => list.get())
    return { contentCount: clientCount, selectedIndex, recipeData, dishData, questionData, feedActions }
  },
})
export type DishShowController = InstanceType<typeof DishShowController>
