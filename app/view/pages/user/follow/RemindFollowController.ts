import { Controllers } from '@/core/framework/createClass'
import type { RowKey } from '@/core/list/PageHelper'
import { RemindFollowView } from './RemindFollowView'
import { remindFollowModel } from './remindFollowModel'

/** Whom a user follows and who follows that user. */
export const RemindFollowController = Controllers.createClass({
  models: { remindFollowModel },

  initialize() {
    this.loadView(RemindFollowView)
  },

  onCreate() {
    this.fetch()
  },
  onResume() {
    this.fetch()
  },

  fetch(index?: number) {
    return this.remindFollowModel.fetch(index)
  },
  fetchMore(index: number) {
    return this.remindFollowModel.fetchMore(index)
  },
  follow(key: RowKey) {
    this.remindFollowModel.follow(key)
  },

  render() {
    const { selectedIndex, lists } = this.remindFollowModel
    return { selectedIndex, followData: lists.map((list) => list.get()) }
  },
})
export type RemindFollowController = InstanceType<typeof RemindFollowController>
