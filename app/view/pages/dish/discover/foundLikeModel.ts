import { pageOf } from '@/components/content/contentItem'
import { Models, slot } from '@/core/framework/createClass'
import { PageHelper } from '@/core/list/PageHelper'
import type { Immutable } from '@/core/util/immutable'
import type { Community } from '@/view/shared/communityModel'

/** A topic with its page: a circle, which `communityId` names, or a tribe, which `id` names. */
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

/** All topics of the community. */
export const foundLikeModel = Models.createClass({
  limitData: slot<PageHelper<TopicItem>>(),

  initialize() {
    this.limitData = new PageHelper(this, '/community/getByLimit', pageOf(toTopic))
  },

  getLimit() {
    return this.limitData.get()
  },
  fetchLimit() {
    return this.limitData.fetch()
  },
})
export type foundLikeModel = InstanceType<typeof foundLikeModel>
