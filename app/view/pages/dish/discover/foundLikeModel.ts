import { createPageMapper } from '@/components/content/contentItem'
import { declareField, Models } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import type { Immutable } from '@/core/util/immutable'
import type { Community } from '@/view/shared/communityModel'

/**
 * A topic of the community: a circle (posts about the topic) if `type` is 1, or a tribe (a group of users) if `type` is
 * 2. The id of a circle is in `communityId`, that of a tribe in `id`.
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
    this.limitData = new PageHelper(this, '/community/getByLimit', createPageMapper(toTopic))
  },

  getLimit() {
    return this.limitData.get()
  },
  fetchLimit() {
    return this.limitData.fetch()
  },
})
export type foundLikeModel = InstanceType<typeof foundLikeModel>
