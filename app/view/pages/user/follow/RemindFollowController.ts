import { Controllers } from '@/core/framework/createClass'
import { FollowListsView } from './FollowListsView'
import { remindFollowModel } from './remindFollowModel'

/** The page with the users that a user follows, and the user's followers. */
export const RemindFollowController = Controllers.createClass({
  models: { remindFollowModel },
  passes: { remindFollowModel: ['fetch', 'follow'] },

  initialize() {
    this.loadView(FollowListsView)
  },

  onShow() {
    this.fetch()
  },

  render() {
    const { selectedIndex, lists } = this.remindFollowModel
    return { selectedIndex, followData: lists.map((list) => list.get()) }
  },
})
export type RemindFollowController = InstanceType<typeof RemindFollowController>
