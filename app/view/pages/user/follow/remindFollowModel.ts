import { pageOf } from '@/components/content/contentItem'
import type { FollowClient } from '@/components/content/FollowClientCell'
import { followRow } from '@/components/content/rowActions'
import { Models, slot } from '@/core/framework/createClass'
import { PageHelper, type RowKey } from '@/core/list/PageHelper'
import type { Owner } from '@/core/list/rows'
import { withQuery } from '@/core/router/url'

const listOf = (owner: Owner, path: string) =>
  new PageHelper(
    owner,
    path,
    pageOf((client: Omit<FollowClient, 'key'>): FollowClient => ({ ...client, key: client.clientId })),
  )

const [FOLLOWING, FOLLOWERS] = [0, 1]

/**
 * Whom a user follows, and who follows that user. The screen's address names the user. With `isWedFollow` in it the
 * followers are shown first, with `isRemindInfo` they are those that the viewer is told of as new.
 */
export const remindFollowModel = Models.createClass({
  lists: slot<ReturnType<typeof listOf>[]>(),
  selectedIndex: FOLLOWING,

  initialize() {
    const clientId = this.getSegment(2)
    const followers = this.getQueryArgv('isRemindInfo')
      ? '/remind/getFollowRemindInfo'
      : withQuery('/client/getFollowed', { clientId })
    this.lists = [listOf(this, withQuery('/client/getFollow', { clientId })), listOf(this, followers)]
    if (this.getQueryArgv('isWedFollow')) this.selectedIndex = FOLLOWERS
  },

  /** Loads the selected list again, or selects another one and loads that. */
  fetch(index?: number) {
    this.selectedIndex = index ?? this.selectedIndex
    this.change()
    return this.lists[this.selectedIndex].fetch()
  },

  /** Follows the user, or ends that. */
  follow(key: RowKey) {
    return followRow(this.lists[this.selectedIndex], key, Number(key))
  },
})
export type remindFollowModel = InstanceType<typeof remindFollowModel>
