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

/** The loaded topics, shared by all screens. The keys are purposes such as 3 for recipes: see `fetchLimit`. */
const topicsByPurpose = new Map<number, List<Immutable<Community>>>()

/** The topics that users can choose from for a post. */
export const communityModel = Models.createClass({
  isShow: 1,

  /**
   * Loads the topics for a purpose: 1 for the community pages, 3 for recipes, 4 for dishes. Shows no error message if
   * that fails, since a topic is optional.
   */
  async fetchLimit(isShow = 1) {
    this.isShow = isShow
    const params = { pageIndex: 0, pageSize: 999, isShow }
    const response = await fetchData.quietly<PaginatedResponse<Community>>('/community/getByLimit', params)
    if (!response) return
    topicsByPurpose.set(isShow, toImmutable(response.data))
    this.change()
  },

  /** Returns the topics for the purpose that was last passed to `fetchLimit`. */
  getLimit() {
    return topicsByPurpose.get(this.isShow) ?? List<Immutable<Community>>()
  },
})
export type communityModel = InstanceType<typeof communityModel>
