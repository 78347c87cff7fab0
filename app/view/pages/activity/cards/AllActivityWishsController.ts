import { Controllers } from '@/core/framework/createClass'
import { getBoardLook } from '../board/boardLooks'
import { AllActivityWishsView } from './AllActivityWishsView'
import { allActivityWishsModel } from './allActivityWishsModel'

export const AllActivityWishsController = Controllers.createClass({
  models: { allActivityWishsModel },

  initialize() {
    this.loadView(AllActivityWishsView)
  },

  onShow() {
    this.allActivityWishsModel.fetch()
  },

  render() {
    return { cards: this.allActivityWishsModel.get(), title: getBoardLook(this.__url).title }
  },
})
export type AllActivityWishsController = InstanceType<typeof AllActivityWishsController>
