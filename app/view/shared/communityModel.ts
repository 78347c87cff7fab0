import { List } from 'immutable'
import type { Page } from '@/components/content/contentItem'
import { Models } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { type Immutable, toImmutable } from '@/core/util/immutable'

/** A topic of the community. */
export interface Community {
  communityId: number
  name: string
}

/** The topics on offer for each purpose, as any screen loaded them last. */
const topics = new Map<number, List<Immutable<Community>>>()

/** The topics that a post can be filed under. */
export const communityModel = Models.createClass({
  isShow: 1,

  /** Loads the topics for a purpose: 1 the community's own pages, 3 recipes, 4 dishes. Nobody misses them. */
  async fetchLimit(isShow = 1) {
    this.isShow = isShow
    const params = { pageIndex: 0, pageSize: 999, isShow }
    const answer = await ask.quietly<Page<Community>>('/community/getByLimit', params)
    if (!answer) return
    topics.set(isShow, toImmutable(answer.data))
    this.change()
  },

  /** The topics for the purpose that this model has asked for. */
  getLimit() {
    return topics.get(this.isShow) ?? List<Immutable<Community>>()
  },
})
export type communityModel = InstanceType<typeof communityModel>
