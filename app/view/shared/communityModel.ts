import { List } from 'immutable'
import type { PaginatedResponse } from '@/components/content/contentItem'
import { Models } from '@/core/framework/createClass'
import { fetchData } from '@/core/http/requests'
import { type Immutable, toImmutable } from '@/core/util/immutable'

/** A topic that users can choose for a post, e.g. "今天的早餐" (today's breakfast). */
export interface Community {
  communityId: number
  name: string
}

/** The loaded topics by the kind of post that they are for (`isShow`), shared by all screens. */
const topicsByPurpose = new Map<number, List<Immutable<Community>>>()

/** Loads the topics from which users choose one when they write a post. */
export const communityModel = Models.createClass({
  isShow: 1,

  /**
   * `isShow` says what the topics are for: 1 for the community pages, 3 for recipes, 4 for posts about finished bakes.
   * Shows no error message after a failure, since choosing a topic is optional.
   */
  async fetchLimit(isShow = 1) {
    this.isShow = isShow
    const params = { pageIndex: 0, pageSize: 999, isShow }
    const response = await fetchData.quietly<PaginatedResponse<Community>>('/community/getByLimit', params)
    if (!response) return
    topicsByPurpose.set(isShow, toImmutable(response.data))
    this.change()
  },

  /** Returns the topics for the `isShow` that was last passed to `fetchLimit`. */
  getLimit() {
    return topicsByPurpose.get(this.isShow) ?? List<Immutable<Community>>()
  },
})
export type communityModel = InstanceType<typeof communityModel>
