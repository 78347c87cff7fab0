import { Controllers } from '@/core/framework/createClass'
import { DishShowView } from './DishShowView'
import { dishShowModel } from './dishShowModel'

/**
 * A user's recipes, dishes (posts about what they have baked), and questions and answers, with a tab for each. Links
 * from outside the app open this page, and `sendOnce`, so that users see whether their post was published.
 */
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
