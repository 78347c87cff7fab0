import { mapPageRows } from '@/components/content/contentItem'
import { declareField, Models } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import type { Immutable } from '@/core/util/immutable'
import type { Community } from '@/view/shared/communityModel'

/**
 * A topic of the community: either a circle, i.e. posts about the topic (`type` 1, identified by `communityId`), or a
 * tribe, i.e. a group of users (`type` 2, identified by `id`).
 */
interface TopicRow extends Community {
  id: number
  type: number
  image: string
}

const toTopic = (row: TopicRow) => {
  const links: Record<number, string> = { 1: `/bakingCircle/${row.communityId}`, 2: `/tribe/${row.id}` }
  return { ...row, key: `${row.communityId}_${row.id}`, title: row.name, link: links[row.type] ?? '' }
}
type TopicItem = ReturnType<typeof toTopic>
export type Topic = Immutable<TopicItem>

/** All circles (posts about one topic) and tribes (groups of users) of the community. */
export const foundLikeModel = Models.createClass({
  limitData: declareField<PageHelper<TopicItem>>(),

  initialize() {
    this.limitData = new PageHelper(this, '/community/getByLimit', mapPageRows(toTopic))
  },

  getLimit() {
    return this.limitData.get()
  },
  fetchLimit() {
    return this.limitData.fetch()
  },
})
export type foundLikeModel = InstanceType<typeof foundLikeModel>
