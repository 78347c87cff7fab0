import { List } from 'immutable'
import { Models } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { answerCache } from '@/core/util/answerCache'
import { type Immutable, toImmutable } from '@/core/util/immutable'

/** A card that leads somewhere in the community. */
export interface FeedCategoryItem {
  categoryItemId: number
  link: string
  title: string
  image?: string
  coverImage?: string
}

/** Cards side by side. */
export interface FeedCategory {
  categoryId: number
  item: FeedCategoryItem[]
}

const PATH = '/feed/getCategory'

/** What stands above the feed of the community. The next start shows it at once. */
export const showRecipeModel = Models.createClass({
  feedCategory: List<Immutable<FeedCategory>>(),

  async initialize() {
    const stored = await answerCache.get<FeedCategory[]>(PATH)
    if (stored && this.feedCategory.isEmpty()) this.show(stored)
  },

  async fetchCategory() {
    const answer = await ask<{ category: FeedCategory[] }>(PATH)
    if (!answer) return
    answerCache.set(PATH, answer.category)
    this.show(answer.category)
  },

  show(categories: FeedCategory[]) {
    this.feedCategory = toImmutable(categories)
    this.change()
  },

  getCategory() {
    return this.feedCategory
  },
})
export type showRecipeModel = InstanceType<typeof showRecipeModel>
