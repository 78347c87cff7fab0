import { createPageMapper } from '@/components/content/contentItem'
import type { FollowableUser } from '@/components/content/FollowClientCell'
import { followRowUser } from '@/components/content/rowActions'
import { declareField, Models } from '@/core/framework/createClass'
import { PageHelper, type RowKey } from '@/core/list/PageHelper'
import type { ListOwner } from '@/core/list/rows'
import { withQuery } from '@/core/router/url'

const createUserList = (owner: ListOwner, path: string) =>
  new PageHelper(
    owner,
    path,
    createPageMapper((client: Omit<FollowableUser, 'key'>): FollowableUser => ({ ...client, key: client.clientId })),
  )

const [FOLLOWING_TAB_INDEX, FOLLOWERS_TAB_INDEX] = [0, 1]

/**
 * The users that a user follows, and the user's followers. The URL contains the user's id. With `isWedFollow` in the
 * URL, the followers are selected first. With `isRemindInfo`, only new followers are listed, i.e. those that the viewer
 * has been notified of.
 */
export const remindFollowModel = Models.createClass({
  lists: declareField<ReturnType<typeof createUserList>[]>(),
  selectedIndex: FOLLOWING_TAB_INDEX,

  initialize() {
    const clientId = this.getSegment(2)
    const followers = this.getQueryArgv('isRemindInfo')
      ? '/remind/getFollowRemindInfo'
      : withQuery('/client/getFollowed', { clientId })
    this.lists = [createUserList(this, withQuery('/client/getFollow', { clientId })), createUserList(this, followers)]
    if (this.getQueryArgv('isWedFollow')) this.selectedIndex = FOLLOWERS_TAB_INDEX
  },

  fetch(index?: number) {
    this.selectedIndex = index ?? this.selectedIndex
    this.change()
    return this.lists[this.selectedIndex].fetch()
  },

  /** Follows or unfollows the user in this row. */
  follow(key: RowKey) {
    return followRowUser(this.lists[this.selectedIndex], key, Number(key))
  },
})
export type remindFollowModel = InstanceType<typeof remindFollowModel>
