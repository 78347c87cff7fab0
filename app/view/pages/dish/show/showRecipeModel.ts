import { List } from 'immutable'
import { followRow } from '@/components/content/rowActions'
import { Models } from '@/core/framework/createClass'
import { ask } from '@/core/http/ask'
import { rowsOf } from '@/core/list/rows'
import { answerCache } from '@/core/util/answerCache'
import { type Immutable, toImmutable } from '@/core/util/immutable'
import { oneAtATime } from '@/core/util/oneAtATime'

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

/** Somebody whose posts are worth following. */
export interface CircleExpert {
  clientId: number
  clientName: string
  clientImage: string
  recipeNum: number
  /** The circle that the expert belongs to. */
  communityName: string
  isFollow: number
}

const EXPERTS = 5
const PATH = '/feed/getCategory'

/** What the community has beside its feed. What stands above it the next start shows at once. */
export const showRecipeModel = Models.createClass({
  feedCategory: List<Immutable<FeedCategory>>(),
  /** They are there, or have been refused. */
  isKnown: false,
  /** They have come since the start. */
  isFresh: false,
  randExpertNum: List<Immutable<CircleExpert & { key: number }>>(),

  async initialize() {
    this.fetchCategory = oneAtATime(this.fetchCategory.bind(this))
    const stored = await answerCache.get<FeedCategory[]>(PATH)
    if (stored && this.feedCategory.isEmpty()) this.show(stored)
  },

  async fetchCategory() {
    const answer = await ask<{ category: FeedCategory[] }>(PATH)
    this.isKnown = true
    if (!answer) return this.change()
    this.isFresh = true
    answerCache.set(PATH, answer.category)
    this.show(answer.category)
  },

  show(categories: FeedCategory[]) {
    this.isKnown = true
    this.feedCategory = toImmutable(categories)
    this.change()
  },

  getCategory() {
    return this.feedCategory
  },

  /** Finds some experts, others each time. */
  async fetchRandExpertNum() {
    const experts = await ask<CircleExpert[]>('/community/randExpertNum', { num: EXPERTS })
    if (!experts) return
    this.randExpertNum = toImmutable(experts.map((expert) => ({ ...expert, key: expert.clientId })))
    this.change()
  },
  getRandExpert() {
    return this.randExpertNum
  },
  /** Follows one of them, or ends that. */
  follow(clientId: number) {
    const experts = rowsOf(
      this,
      () => this.randExpertNum,
      (changed) => {
        this.randExpertNum = changed
      },
    )
    return followRow(experts, clientId, clientId)
  },
})
export type showRecipeModel = InstanceType<typeof showRecipeModel>
